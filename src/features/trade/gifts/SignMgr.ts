/*
 * Works out the state of each calendar day and each box from the player's sign-in record. The two
 * lists are built once, from the length of the cycle and the config. After that each read of a
 * getter updates the states in place and hands out the same array, so an element kept by a caller
 * changes with later reads. The calendar screen and the red dots both draw on these getters.
 */
import { Sign } from "../../../common/names/Sign.ts";
import { DBC } from "../../../config/DBC.ts";
import { SigninCycle } from "../../../model/days/SigninCompUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { redSources } from "../../../ui/red/redSources.ts";

const { SignState, BoxState } = Sign;

export interface SignDayData {
  /** The day, from 1. */
  cid: number;
  signState: Sign.SignState;
}

/** A box for so many signed days. */
export interface SignBoxData {
  itemBoxId: number;
  itemBoxNum: number;
  signedDay: number;
  boxState: Sign.BoxState;
}

/** The sign-in calendar as the player sees it. Each read looks at his record and the clock. */
export class SignMgr {
  private static _inst?: SignMgr;

  static get inst(): SignMgr {
    return (SignMgr._inst ??= new SignMgr());
  }

  readonly maxDays = SigninCycle;
  totalDay = 0;
  private days: SignDayData[] = [];
  private boxes: SignBoxData[] = [];

  private constructor() {
    this.initAll();
  }

  private get record() {
    return NetMgr.inst.player.signin;
  }

  initAll() {
    this.totalDay = this.maxDays;
    this.days = Array.from({ length: this.totalDay }, (_, i) => ({ cid: i + 1, signState: SignState.NORMAL }));
    // Only rows with a box stay; the others give an empty array, which flatMap drops.
    this.boxes = DBC.signin
      .rows()
      .flatMap(({ id, cumulativeId, cumulativeNum }) =>
        id && cumulativeId > 0
          ? [{ itemBoxId: cumulativeId, itemBoxNum: cumulativeNum, signedDay: id, boxState: BoxState.CLOSE }]
          : [],
      );
    // The states set above are just starting values, and this read replaces those of the days.
    this.getAllSignState();
  }

  get signData(): readonly SignDayData[] {
    const today = this.record.getDaysCanSign();
    for (const day of this.days) {
      // Being signed is tested first, so that today no longer counts as open once it is signed. If
      // today is day 5, an unsigned day 3 can be made up and day 6 is still to come.
      if (this.record.signInInfos[day.cid]) day.signState = SignState.SIGNED;
      else if (day.cid === today) day.signState = SignState.SIGN;
      else day.signState = day.cid < today ? SignState.REISSUE : SignState.NORMAL;
    }
    return this.days;
  }

  get boxData(): readonly SignBoxData[] {
    const { signDays, completedBox } = this.record;
    for (const box of this.boxes) {
      // Compared with the number of signed days, not with the date. After 7 signed days a box for
      // 7 can be taken until completedBox has an entry for 7, while one for 10 stays closed.
      if (box.signedDay > signDays) box.boxState = BoxState.CLOSE;
      else box.boxState = completedBox[box.signedDay] ? BoxState.OPEN : BoxState.LIGHT;
    }
    return this.boxes;
  }

  getAllSignState(): Sign.SignState[] {
    return this.signData.map(({ signState }) => signState);
  }

  getAllBoxState(): Sign.BoxState[] {
    return this.boxData.map(({ boxState }) => boxState);
  }
}

// Functions instead of values, so each look at the red dots works out the states anew. SignMgr
// itself isn't created until the first such call or another use.
redSources.signDays = () => SignMgr.inst.getAllSignState();
redSources.signBoxes = () => SignMgr.inst.getAllBoxState();
