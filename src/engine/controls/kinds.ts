import { registerKinds } from "../scene/buildNode.ts";
import { Box } from "./Box.ts";
import { Button } from "./Button.ts";
import { CheckBox } from "./CheckBox.ts";
import { ComboBox } from "./ComboBox.ts";
import { Dialog } from "./Dialog.ts";
import { FontClip } from "./FontClip.ts";
import { HBox } from "./HBox.ts";
import { HSlider } from "./HSlider.ts";
import { HtmlText } from "./HtmlText.ts";
import { Image } from "./Image.ts";
import { Label } from "./Label.ts";
import { List } from "./List.ts";
import { Panel } from "./Panel.ts";
import { ProgressBar } from "./ProgressBar.ts";
import { RadioGroup } from "./RadioGroup.ts";
import { Sprite } from "./Sprite.ts";
import { Tab } from "./Tab.ts";
import { TextInput } from "./TextInput.ts";
import { VBox } from "./VBox.ts";
import { View } from "./View.ts";
import { ViewStack } from "./ViewStack.ts";
import { VSlider } from "./VSlider.ts";

// Scenes name the controls by these kinds.
registerKinds({
  View,
  Scene: View,
  Dialog,
  Box,
  Sprite,
  VBox,
  HBox,
  Image,
  Label,
  Text: Label,
  HTMLDivElement: HtmlText,
  FontClip,
  Button,
  CheckBox,
  List,
  Panel,
  Tab,
  RadioGroup,
  ViewStack,
  ComboBox,
  ProgressBar,
  HSlider,
  VSlider,
  TextInput,
});
