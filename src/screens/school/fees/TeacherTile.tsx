import { StyleSheet, View } from 'react-native';
import type { FeeCategoryTeacher } from '@/api/organisation';
import { Icon } from '@/components/basics/Icon';
import { Ringing } from '@/components/basics/Ringing';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { Avatar } from '@/components/people/Avatar';
import { COLOR, pictureSize, radius, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { formatName } from '@/utils/people/names';
import { wayToTeacher } from './wayToTeacher';
import { labelled } from '@/utils/punctuation';

/** A chosen teacher; leads to the profile. With `onRemove` a badge takes the teacher out of the choice. */
export function TeacherTile({ teacher, onRemove }: { teacher: FeeCategoryTeacher; onRemove?: () => void }) {
  const name = formatName(teacher.firstName, teacher.lastName);
  return (
    <View style={styles.tile}>
      <TouchableOpacityDebounce onPress={wayToTeacher(teacher)} style={styles.person}>
        <Avatar uri={teacher.avatarUrl} name={name} size="strip" />
        <Text kind="caption" numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </TouchableOpacityDebounce>
      {onRemove ? (
        <Touchable aria-label={labelled(labels.remove, name)} onPress={onRemove} style={styles.remove}>
          <Ringing>
            <View style={styles.badge}>
              <Icon name="close" size={16} color={COLOR.WHITE} />
            </View>
          </Ringing>
        </Touchable>
      ) : null}
    </View>
  );
}

const BADGE = 24;

const styles = StyleSheet.create({
  tile: { width: pictureSize.strip + 8 },
  person: { alignItems: 'center' },
  name: { maxWidth: '100%', textAlign: 'center' },
  remove: {
    position: 'absolute',
    right: (BADGE - TOUCH_SIZE) / 2,
    top: pictureSize.strip - (BADGE + TOUCH_SIZE) / 2,
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.LUMARIS_RED,
  },
});
