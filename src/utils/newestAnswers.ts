/** Answers overtake each other: a late one to an older question doesn't bring back what a newer one has changed. */
export class NewestAnswers {
  #questions = 0;
  /** The latest question that was answered, by what it was about. */
  readonly #answered = new Map<string, number>();

  /** The number of a new question. */
  ask(): number {
    this.#questions += 1;
    return this.#questions;
  }

  /** Whether nobody has answered a later question about the same. */
  accept(question: number, about: string): boolean {
    if ((this.#answered.get(about) ?? 0) > question) return false;
    this.#answered.set(about, question);
    return true;
  }
}
