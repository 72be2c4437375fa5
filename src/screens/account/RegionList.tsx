import { OptionRow } from '@/components/window/OptionRow';
import { Screen } from '@/components/screen/Screen';
import { SectionHeader } from '@/components/list/SectionHeader';
import type { Region } from '@/constants/provinces';
import { labels } from '@/i18n/labels';
import { getRegionName } from '@/utils/place/placeNames';

type RegionListProps = { regions?: readonly Region[]; leadsOn?: boolean; onSelect: (id: string) => void };

/** Provinces or cities to choose from. */
export function RegionList({ regions = [], leadsOn, onSelect }: RegionListProps) {
  return (
    <Screen title={labels.region} style={{ padding: 0, gap: 0 }}>
      <SectionHeader isQuiet title={labels.allRegion} />
      {regions.map(region => (
        <OptionRow
          key={region.id}
          option={{ label: getRegionName(region) }}
          leadsOn={leadsOn}
          onPress={() => onSelect(region.id)}
        />
      ))}
    </Screen>
  );
}
