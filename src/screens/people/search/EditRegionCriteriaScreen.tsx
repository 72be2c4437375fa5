import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { CriteriaEditor } from './CriteriaEditor';

export const EditRegionCriteriaScreen = ({ route: { params } }: SceneProps<'editRegionCriteriaScreen'>) => (
  <CriteriaEditor title={labels.region} criterion="regions" selected={params.selected}>
    {({ regions }, { render }) => render(regions)}
  </CriteriaEditor>
);
