/** Responses can arrive out of order: this tells which one is older than a response that has been taken already. */
export class NewestAnswers {
  #questions = 0;
  /** The number of the newest request that was answered, by its subject. */
  readonly #answered = new Map<string, number>();

  /** Numbers a new request. */
  ask(): number {
    this.#questions += 1;
    return this.#questions;
  }

  /** False when a later request about the same subject has been answered before. */
  accept(question: number, about: string): boolean {
    if ((this.#answered.get(about) ?? 0) > question) return false;
    this.#answered.set(about, question);
    return true;
  }
}
