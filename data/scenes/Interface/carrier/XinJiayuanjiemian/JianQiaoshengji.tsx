/*
 * Fills the shared level sheet for the ship with four unlock rows and a reward icon built from
 * three lists of part names.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { LevelSheet } from "../../../../theme/shipSheets.tsx";

// The reward shows every mark that an item can carry.
const PICTURES = [
  "img_nameBg",
  "img_select",
  "img_qualityBg",
  "img_bg",
  "img_add",
  "img_addBetter",
  "img_icon",
  "img_arrowDown",
  "img_arrowUp",
  "img_vocationBg",
  "img_vocation",
  "img_countBg",
  "img_choose",
  "img_frist",
  "img_allStar",
  "img_star",
  "img_star1",
  "img_star2",
  "img_star3",
  "img_shield",
  "img_guild",
];
/**
 * Drawn last, so the texts stay above the pictures.
 */
const TEXTS = ["label_name", "label_lv", "label_count", "lab_artifactsLvBg", "lab_artifactsLv", "lab_shield"];
/**
 * These boxes are empty siblings of the pictures, not their parents; moving or hiding box_star
 * leaves img_star as it was.
 */
const GROUPS = ["box_selectEff", "box_lv", "box_star"];

/**
 * Each unlock pairs a caption with its value. Pictures share one 96 by 96 square, so their order
 * in the list decides which covers which.
 */
export default scene(
  "View",
  full,
  <LevelSheet
    name="鹦鹉螺号"
    unlocks={[
      ["数量：", "10"],
      ["等级：", "1100"],
      ["最大船舱数量：", "20"],
      ["成员舱", "Lv.4开启"],
    ]}
    item={
      <box name="box_icon" width={96} height={96} mouseThrough>
        {PICTURES.map((name) => (
          <image name={name} width={96} height={96} />
        ))}
        {GROUPS.map((name) => (
          <box name={name} />
        ))}
        {TEXTS.map((name) => (
          <label name={name} look="over" />
        ))}
      </box>
    }
  />,
);
