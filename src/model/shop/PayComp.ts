/**
 * Keeps payment records; a reward id without an entry counts as not received.
 */
export class PayComp {
  firstPayTime = 0;
  firstPayRewardRecved: Record<number, boolean> = {};
  totalRecharge = 0;

  isFirstPayRewardRecved(cid: number): boolean {
    return this.firstPayRewardRecved[cid] ?? false;
  }
}
