import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { CriteriaEditor } from './CriteriaEditor';

export const EditLanguageCriteriaScreen = ({ route: { params } }: SceneProps<'editLanguageCriteriaScreen'>) => (
  <CriteriaEditor title={labels.language} criterion="languages" selected={params.selected}>
    {({ languages }, { render }) => render(languages)}
  </CriteriaEditor>
);
