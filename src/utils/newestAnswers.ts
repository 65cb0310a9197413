/** Responses can arrive in another order than their requests. This finds out which ones are outdated. */
export class NewestAnswers {
  #questions = 0;
  /** The number of the latest request that was answered, for each subject. */
  readonly #answered = new Map<string, number>();

  /** Numbers a new request. */
  ask(): number {
    this.#questions += 1;
    return this.#questions;
  }

  /** False if a later request about the same subject was already answered. */
  accept(question: number, about: string): boolean {
    if ((this.#answered.get(about) ?? 0) > question) return false;
    this.#answered.set(about, question);
    return true;
  }
}
