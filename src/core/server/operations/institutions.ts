/*
 * Describes the calls that look up an institution or an invited email address and that join a user
 * to an institution.
 */
import * as v from 'valibot';
import { ignored, maybe, numberOrText, numeric, open, operation, withoutToken } from './operation';

const text = v.string();
const study = { study_id: maybe(text), registration_code: maybe(text), utm_source: maybe(text) };
/**
 * Nothing turns this into a boolean: 0 and false both mean no, so test for truthiness and not for
 * === false.
 */
const yesOrNo = v.union([v.boolean(), v.number()]);

/**
 * Joining by institution needs the user's token. Joining by activation code goes without it, and
 * may name the user in `uid`.
 */
export const institutionOperations = {
  institutionsGetInstitutionIdPost: operation(
    '/institutions/getInstitutionId',
    v.object({ routing_url: text }),
    open({
      institution: maybe(numberOrText),
      skip_consent: maybe(yesOrNo),
      join_institution_if_no_consent: maybe(yesOrNo),
    }),
    withoutToken,
  ),
  institutionsGetEmailByActivationCodePost: operation(
    '/institutions/getEmailByActivationCode',
    v.object({ activation_code: text }),
    open({ email: maybe(text) }),
    withoutToken,
  ),
  institutionsJoinInstitutionPost: operation(
    '/institutions/joinInstitution',
    v.object({ institution: numberOrText, ...study }),
    ignored,
  ),
  institutionsJoinInstitutionByActivationCodePost: operation(
    '/institutions/joinInstitutionByActivationCode',
    v.object({ activation_code: text, uid: maybe(numeric), ...study }),
    ignored,
    withoutToken,
  ),
};
