import { storeParts } from './store';

/** They hold nothing of a patient, or clear it themselves and keep the rest. */
const outlivesUser = ['api', 'auth', 'feed', 'intro', 'routes', 'settings', 'upgrade'];

// A reducer that forgets a logout would show one patient's notes to the next.
test.each(['LOGOUT', 'SYNC_FAILED_LOGOUT', 'ACCOUNT_DELETED'] as const)(
  '%s leaves nothing of the patient behind',
  (type) => {
    const left = Object.entries(storeParts.reducers).filter(([, reducer]) => {
      const reduce = reducer as unknown as (state: object | undefined, action: object) => object;
      const used = { ...reduce(undefined, { type: '@@INIT' }), ofThePatient: 1 };
      return 'ofThePatient' in reduce(used, { type });
    });
    expect(left.map(([slice]) => slice).sort()).toEqual(outlivesUser);
  },
);
