import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getNetworkTestUrls } from '@/actions/room/networkTest';
import { describe } from '@/actions/request';
import { sendRequest } from '@/actions/people/userRequest';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { SpeedMeter } from '@/img/SpeedMeter';
import { useAppDispatch, useAppSelector } from '@/store';
import { alert } from '@/utils/platform/alert';
import { keepAwake } from '@/utils/platform/keepAwake';
import { rateNetwork, testNetwork, type NetworkResults } from '@/utils/network/testNetwork';
import { Spinner } from '@/components/basics/Spinner';
import { Await } from '@/components/screen/Await';
import { Button } from '@/components/basics/Button';
import { HeaderButton } from '@/components/screen/Header';
import { Icon } from '@/components/basics/Icon';
import { Modal } from '@/components/window/Modal';
import { Screen } from '@/components/screen/Screen';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';

type NetworkTestingModalProps = { isVisible: boolean; onClose: () => void };

/** Finds out whether the connection is good enough for lessons. */
export const NetworkTestingModal = ({ isVisible, onClose }: NetworkTestingModalProps) => (
  <Modal kind="page" title={labels.networkDiagnostics} isVisible={isVisible} onClose={onClose}>
    <NetworkTest close={onClose} />
  </Modal>
);

type Test = { state: 'ready' } | { state: 'running'; done: number } | { state: 'done'; results: NetworkResults };

function NetworkTest({ close }: { close: () => void }) {
  const dispatch = useAppDispatch();
  const endpoints = useAppSelector(state => state.lessonSession.networkTestEndpoints);
  const [test, setTest] = useState<Test>({ state: 'ready' });
  const run = useRef<AbortController>(undefined);

  useEffect(() => () => run.current?.abort(), []);
  const isRunning = test.state === 'running';
  useEffect(() => (isRunning ? keepAwake() : undefined), [isRunning]);

  const start = async () => {
    const { signal } = (run.current = new AbortController());
    setTest({ state: 'running', done: 0 });
    try {
      const results = await testNetwork(endpoints, signal, done => {
        if (!signal.aborted) setTest({ state: 'running', done });
      });
      if (results) setTest({ state: 'done', results });
    } catch (error) {
      console.warn('network test:', describe(error));
      setTest({ state: 'ready' });
      alert(labels.error, messages.somethingWrong);
    }
  };
  const stop = () => {
    run.current?.abort();
    setTest({ state: 'ready' });
  };

  const requestCall = (results: NetworkResults) => {
    close();
    void dispatch(
      sendRequest({ subjects: 'Demo Call', selectedIndex: 2, description: reportOf(endpoints.ping_host, results) }),
    );
  };

  return (
    <Screen
      title={labels.networkDiagnostics}
      onLeave={close}
      left={
        test.state === 'ready' ? <HeaderButton icon="close" title={labels.close} onPress={close} canRepeat /> : null
      }
      style={styles.page}
    >
      <Await
        isThere={Boolean(endpoints.ping_host)}
        load={() => dispatch(getNetworkTestUrls())}
        waitingText={labels.retrievingConfig}
        failedText={labels.unableRetrieveNetworkTestConfig}
      >
        {test.state === 'ready' ? (
          <Start onStart={start} />
        ) : test.state === 'running' ? (
          <Steps done={test.done} onStop={stop} />
        ) : (
          <Verdict results={test.results} onRequest={() => requestCall(test.results)} onDone={close} />
        )}
      </Await>
    </Screen>
  );
}

const Start = ({ onStart }: { onStart: () => void }) => (
  <>
    <TouchableOpacityDebounce onPress={onStart} style={styles.start}>
      <Text kind="title" maxFontSizeMultiplier={1.4} style={styles.startText}>
        {labels.networkStart.toUpperCase()}
      </Text>
    </TouchableOpacityDebounce>
    <Text kind="note" style={styles.centred}>
      {labels.networkStartComment}
    </Text>
  </>
);

const Steps = ({ done, onStop }: { done: number; onStop: () => void }) => (
  <>
    <SolidItemContainer aria-live="polite">
      {/* The last two end together, and with them the test. */}
      {[labels.ipRetrieval, labels.downloadSpeedtest, labels.uploadSpeedtest, labels.lessonSimulation].map(
        (step, place) => (
          <View key={step} style={styles.step}>
            <Text style={styles.name}>{step}</Text>
            {place < done ? (
              <Icon name="check-circle" color={COLOR.SUCCESS} />
            ) : (
              <Spinner size="small" color={COLOR.SYSTEM_GRAY} />
            )}
          </View>
        ),
      )}
    </SolidItemContainer>
    <Button kind="outline" title={labels.stopTest} onPress={onStop} canRepeat />
  </>
);

const verdicts = () => ({
  low: { title: labels.networkLowSpeed, praise: '', comment: messages.networkLowSpeedComment },
  moderate: {
    title: labels.networkModerateSpeed,
    praise: labels.notBad,
    comment: messages.networkModerateSpeedComment,
  },
  high: { title: labels.networkFastSpeed, praise: labels.congratulations, comment: messages.networkFastSpeedComment },
});

function Verdict({
  results,
  onRequest,
  onDone,
}: {
  results: NetworkResults;
  onRequest: () => void;
  onDone: () => void;
}) {
  const speed = rateNetwork(results);
  const { title, praise, comment } = verdicts()[speed];
  return (
    <>
      <SpeedMeter speed={speed} />
      <Text kind="title" role="heading" style={styles.centred}>
        {title}
      </Text>
      {praise ? (
        <Text kind="subtitle" style={styles.centred}>
          {praise}
        </Text>
      ) : null}
      <Text style={styles.comment}>{comment}</Text>
      <Button title={labels.done} onPress={onDone} canRepeat style={styles.wide} />
      <Button kind="outline" title={labels.requestDemoCall} onPress={onRequest} style={styles.wide} />
      <Text kind="note" style={styles.comment}>
        {messages.networkLowSpeedNote}
      </Text>
    </>
  );
}

const inMegabits = (speed: number) => ((speed * 8) / 1e6).toFixed(3);

/** For the administrators, who read English. */
const reportOf = (
  host: string,
  { downloadSpeed, downloadDuration, uploadSpeed, uploadDuration, averagePing, successfulPingCount }: NetworkResults,
) =>
  [
    `Host: ${host}`,
    `Average Download Speed: ${inMegabits(downloadSpeed)}Mbps\nDownload Duration: ${downloadDuration.toFixed(3)}s`,
    `Average Upload Speed: ${inMegabits(uploadSpeed)}Mbps\nUpload Duration: ${uploadDuration.toFixed(3)}s`,
    `Average Ping: ${averagePing}ms\nSuccessful Pings: ${successfulPingCount}/10`,
  ].join('\n\n');

const START = 160;

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  start: {
    width: START,
    height: START,
    borderRadius: START / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.LUMARIS_RED,
  },
  startText: { color: COLOR.WHITE },
  step: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1 },
  comment: { alignSelf: 'stretch' },
  wide: { alignSelf: 'stretch' },
});
