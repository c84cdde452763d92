import type { Child } from "#scene";
import { ScreenBack, ScreenHome, Skin } from "./parts.tsx";

/** The bar of a full screen whose name is a plain text, not a button. */
export const ScreenTop = ({
  title,
  titleVar = "lab_funcName",
  back = "btn_back",
  home = "btn_home",
  children,
}: {
  title: string;
  titleVar?: string;
  back?: string;
  home?: string;
  children?: Child;
}) => (
  <box var="box_top" left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" left={0} right={0} />
    <ScreenBack var={back} click="close" />
    <label var={titleVar} look="title" left={104} top={17} text={title} />
    <ScreenHome var={home} click="close" />
    {children}
  </box>
);
