/** What a node of a behaviour tree answers. */
export enum BTStatus {
  /** It hasn't run in this pass, or a leaf answered nothing. Stops both kinds of composites. */
  None = "None",
  Success = "SUCCESS",
  Failure = "FAILURE",
  /** Still busy. Nothing is remembered: the next frame begins at the root again. */
  Running = "RUNNING",
}

export const successIf = (isSo: boolean): BTStatus => (isSo ? BTStatus.Success : BTStatus.Failure);
