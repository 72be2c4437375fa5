import { useEffect } from 'react';
import type { Form } from '@/actions/form';
import type { Task } from '@/actions/results';
import { useAppDispatch } from '@/store';
import { useFields } from './useFields';
import { useTask } from './useTask';

/** Shows a form and sends it. `onDone` follows on a result that isn't an error. */
export function useForm<Values, Errors>(
  form: Form<Values, Errors>,
  send: () => Task,
  ...[onDone, firstNotice]: Parameters<typeof useTask>
) {
  const dispatch = useAppDispatch();
  const { reset } = form;
  useEffect(
    () => () => {
      if (reset) dispatch(reset());
    },
    [dispatch, reset],
  );
  const { frame, ...task } = useTask(onDone, firstNotice);
  const submit = () => task.run(send());
  /** `run` is for other tasks than the form's, `frame` for the `Screen`. */
  return { ...useFields(form), ...task, submit, frame: { ...frame, onSubmit: submit } };
}
