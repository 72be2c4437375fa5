import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { getUserProfileInfo } from '@/actions/account/user';
import { getUploadedCertByPage } from '@/actions/people/certificates';
import type { Certificate } from '@/api/cert';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { PagedList } from '@/components/list/PagedList';
import { Picture } from '@/components/media/Picture';
import { Screen } from '@/components/screen/Screen';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { trimStr } from '@/utils/text';
import { formatUTCToLocalShortDate } from '@/utils/time/dates';
import { labelled } from '@/utils/punctuation';

/** The certificates that the user has uploaded to prove a level. */
export function MyCertificateScreen() {
  const dispatch = useAppDispatch();
  const { uploadedCertList, page, maxPage } = useAppSelector(state => state.cert.uploadedCertificates);
  // The level on the own profile follows from what has been approved here.
  useEffect(() => () => void dispatch(getUserProfileInfo()), [dispatch]);
  return (
    <Screen title={labels.myCerts} canScroll={false}>
      <PagedList
        showsVerticalScrollIndicator={false}
        data={uploadedCertList}
        load={page => dispatch(getUploadedCertByPage({ page }))}
        page={page}
        maxPage={maxPage}
        emptyText={messages.noCert}
        emptyAction={{ title: labels.uploadCertificate, onPress: () => open('uploadCertificateScreen') }}
        renderItem={({ item }) => <CertificateTile certItem={item} />}
      />
    </Screen>
  );
}

function CertificateTile({
  certItem: { file_path: uri, remarks, uploaded_date_time, reviewed },
}: {
  certItem: Certificate;
}) {
  return (
    <Touchable onPress={() => open('photoViewerScreen', { source: { uri } })} style={styles.tile}>
      <Picture uri={uri} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={['transparent', COLOR.SHADE]} style={styles.edge} />
      <View style={styles.texts}>
        <Text kind="small" style={styles.text}>
          {labelled(labels.uploadDate, formatUTCToLocalShortDate(uploaded_date_time))}
        </Text>
        {remarks ? <Text style={styles.text}>{trimStr(remarks, 200)}</Text> : null}
        {reviewed === 1 ? (
          <View style={styles.reviewed}>
            <Icon name="check-circle" size={18} color={COLOR.SUCCESS} />
            <Text kind="small" style={styles.text}>
              {labels.reviewed}
            </Text>
          </View>
        ) : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { aspectRatio: 1 / 0.6, justifyContent: 'flex-end', marginBottom: 2 },
  edge: { height: space.xl },
  // Most certificates are white, as the texts are.
  texts: { gap: space.xs, paddingHorizontal: space.m, paddingBottom: space.m, backgroundColor: COLOR.SHADE },
  text: { color: COLOR.WHITE },
  reviewed: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
