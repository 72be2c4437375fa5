import { organisation } from './organisation';

const { reducer, actions } = organisation;

test('changes of a fee category are unsaved unless they only load it', () => {
  const typed = reducer(undefined, actions.updateOrgFeeCategoryEditState({ prop: 'price', value: '120' }));
  expect(typed.orgFeeCategoryEdit).toMatchObject({ price: '120', hasUnsavedChanges: true });
  const loaded = reducer(
    typed,
    actions.updateOrgFeeCategoryEditState({ prop: 'hasUnsavedChanges', value: false, doNotTouch: true }),
  );
  expect(loaded.orgFeeCategoryEdit).toMatchObject({ price: '120', hasUnsavedChanges: false });
});
