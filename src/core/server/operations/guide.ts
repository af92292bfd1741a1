/*
 * Describes the calls that fetch the guide's content and programs and that send back bookmarks,
 * feedback and progress. Small schemas are built first and reused, so that a content item has the
 * same shape in a list, on its own and as related content. No entry passes differences, so all of
 * them need the token, send the language and may take a minute.
 */
import * as v from 'valibot';
import { empty, ignored, maybe, numberOrText, numeric, open, operation } from './operation';

const text = v.string();
/** A card can do without any of its texts and without its picture. */
const textOrEmpty = v.nullish(text, '');
/**
 * Any number is accepted: 0 gives false, 1 or 2 gives true. The text "1" is refused.
 */
const flag = v.pipe(
  v.union([v.boolean(), v.number()]),
  v.transform((value) => Boolean(value)),
);

/**
 * Plain fields and not yet a schema, so that `painGuideGetContentPost` can add `related_content`
 * to them. An id keeps its type: 7 and "7" both pass but are not equal under ===.
 */
const itemFields = {
  id: numberOrText,
  category_id: maybe(numberOrText),
  title: textOrEmpty,
  description: textOrEmpty,
  thumbnail: textOrEmpty,
  reading_info: maybe(text),
  bookmarked: maybe(flag),
};
/**
 * The list is checked as a whole, so one item without an id rejects the entire answer.
 */
const items = v.array(open(itemFields));
const category = open({ id: numberOrText, name: text, thumbnail: textOrEmpty });
const feedbackFields = { helpful: maybe(flag), message: maybe(text) };

/**
 * A missing or null `available` is read as false, whereas a missing `progress` stays undefined and
 * so differs from 0.
 */
const program = open({
  program_id: numeric,
  title: textOrEmpty,
  image: textOrEmpty,
  progress: maybe(numeric),
  available: v.nullish(flag, false),
  related_program_ids: maybe(v.array(numeric)),
  next_program_ids: maybe(v.array(numeric)),
});

const ofContent = { content_id: numberOrText };
const ofProgram = { program_id: numeric };
const page = open({ body: text });

/**
 * The two bookmark changes take a bare array as their body, such as [7, "9"], not an object with a
 * field. The content and the feedback may be missing from an answer that passes, so callers must
 * handle undefined.
 */
export const guideOperations = {
  painGuideListRecommendedContentPost: operation('/painGuide/listRecommendedContent', empty, items),
  painGuideListContentCategoriesPost: operation('/painGuide/listContentCategories', empty, v.array(category)),
  painGuideListBookmarkedContentPost: operation('/painGuide/listBookmarkedContent', empty, items),
  painGuideListContentByCategoryPost: operation(
    '/painGuide/listContentByCategory',
    v.object({ category_id: numberOrText }),
    items,
  ),
  painGuideGetContentPost: operation(
    '/painGuide/getContent',
    v.object(ofContent),
    open({ content: maybe(open({ ...itemFields, related_content: maybe(items) })) }),
  ),
  painGuideGetContentBodyPost: operation('/painGuide/getContentBody', v.object(ofContent), page),
  painGuideGetContentFeedbackPost: operation(
    '/painGuide/getContentFeedback',
    v.object(ofContent),
    open({ feedback: maybe(open(feedbackFields)) }),
  ),
  painGuideSendContentFeedbackPost: operation(
    '/painGuide/sendContentFeedback',
    v.object({ ...ofContent, ...feedbackFields }),
    ignored,
  ),
  painGuideAddContentToBookmarksPost: operation(
    '/painGuide/addContentToBookmarks',
    v.array(numberOrText),
    ignored,
  ),
  painGuideRemoveContentFromBookmarksPost: operation(
    '/painGuide/removeContentFromBookmarks',
    v.array(numberOrText),
    ignored,
  ),
  painGuideSetContentInteractionStatusPost: operation(
    '/painGuide/setContentInteractionStatus',
    v.object({ ...ofContent, interaction_status: v.picklist(['accessed', 'completed']) }),
    ignored,
  ),

  programsListProgramsPost: operation('/programs/listPrograms', empty, v.array(program)),
  programsGetProgramBodyPost: operation('/programs/getProgramBody', v.object(ofProgram), page),
  /** `data` is the JSON text that was saved last. */
  programsGetProgramProgressPost: operation(
    '/programs/getProgramProgress',
    v.object(ofProgram),
    open({ data: v.nullish(text) }),
  ),
  programsUpdateProgramProgressPost: operation(
    '/programs/updateProgramProgress',
    v.object({ ...ofProgram, progress: maybe(numeric), data: text }),
    ignored,
  ),
};
