import { findTeacher } from './findTeacher';

test("another kind of subject clears the selections and keeps the server's options", () => {
  const { reducer, actions } = findTeacher;
  const piano = [{ id: 1, label: 'Piano' }];
  const refined = [
    actions.updateRefineState({ prop: 'subjectOptions', value: piano }),
    actions.updateRefineState({ prop: 'selectedSubject', value: piano }),
    actions.updateRefineState({ prop: 'selectionUpdated', value: [1, 0, 0, 0] }),
    actions.changeSubjectTypeState({ value: 2 }),
  ].reduce(reducer, undefined);
  expect(refined?.refine).toMatchObject({
    subjectType: 2,
    subjectOptions: piano,
    selectedSubject: [],
    selectionUpdated: [0, 0, 0, 0],
  });
});
