/** An article of the guide. */
export interface PainGuideItem {
  readonly id: number | string;
  readonly category_id: number | string;
  readonly title: string;
  readonly description: string;
  readonly thumbnail: string;
  readonly reading_info?: string;
  readonly bookmarked?: boolean;
  readonly related_content?: readonly PainGuideItem[];
}

export interface PainGuideCategory {
  readonly id: number | string;
  readonly name: string;
  readonly thumbnail: string;
  /** Absent until the category was opened. */
  readonly content?: readonly PainGuideItem[];
}

/** One module of a program. */
export interface PainGuideProgram {
  readonly program_id: number;
  readonly title: string;
  readonly image: string;
  /** Percent. */
  readonly progress?: number;
  /** False while the module is locked. */
  readonly available: boolean;
  readonly related_program_ids?: readonly number[];
  readonly next_program_ids?: readonly number[];
}

export interface PainGuideState {
  readonly categories: readonly PainGuideCategory[];
  readonly featured: readonly PainGuideItem[];
  readonly bookmarked: readonly PainGuideItem[];
  /** Absent until the first list arrives. */
  readonly programs?: readonly PainGuideProgram[];
  /** Modules whose introduction the user has confirmed. */
  readonly programs_seen: readonly number[];
}

export type PainGuideAction = never;
