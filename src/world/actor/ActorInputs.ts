import { ActorInput, ActorInputType } from "./ActorInput.ts";

/** All requests that an actor can get, one record a kind. */
export class ActorInputs {
  readonly inputs: readonly ActorInput[] = Array.from(
    { length: ActorInputType.Num },
    (_, type) => new ActorInput(type),
  );

  /** For whoever asks something of the actor. */
  getInput(type: ActorInputType): ActorInput {
    return this.inputs[type];
  }

  /** For whoever carries it out: nothing unless it was asked for. */
  getTriggedInput(type: ActorInputType): ActorInput | undefined {
    const input = this.inputs[type];
    return input.triggered ? input : undefined;
  }

  clear() {
    for (const input of this.inputs) input.triggered = false;
  }
}
