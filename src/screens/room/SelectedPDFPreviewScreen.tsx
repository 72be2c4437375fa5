import { useEffect, useState } from 'react';
import { FlatList, PixelRatio, StyleSheet, useWindowDimensions, View } from 'react-native';
import { orNull } from '@/actions/request';
import { Picture } from '@/components/media/Picture';
import { Await } from '@/components/screen/Await';
import { Notice } from '@/components/screen/Notice';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { isMissingPart, loadPart } from '@/utils/loadPart';
import type { SceneProps } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { removeFile } from '@/utils/platform/files';
import { drawPage, readPages } from '@/utils/platform/pdf';
import { bracketed } from '@/utils/punctuation';
import { FilePreview } from './FilePreview';

/** The PDF files that were picked, to be looked through and taken. */
export function SelectedPDFPreviewScreen({
  route: {
    params: { files, onSelect, selectButtonLabel = labels.select, maxPage = Infinity, maxFile = Infinity, header },
  },
}: SceneProps<'selectedPDFPreviewScreen'>) {
  const { width } = useWindowDimensions();
  const [pdfs, setPdfs] = useState(() => files.slice(0, maxFile));
  /** Of each file, by its path, the width of its pages as a part of their height. One that can't be read has none. */
  const [pages, setPages] = useState<Record<string, number[]>>({});

  const isCut = files.length > maxFile;
  useEffect(() => {
    if (isCut) alert('', fillIn(labels.onlyNFilesPerUpload, maxFile));
  }, [isCut, maxFile]);

  const chosen = pdfs.map(file => ({ ...file, numberOfPages: pages[file.path]?.length }));
  const total = chosen.reduce((sum, { numberOfPages = 0 }) => sum + numberOfPages, 0);
  const canSelect = total <= maxPage;
  const text = canSelect
    ? bracketed(selectButtonLabel, fillIn(labels.nPages, total))
    : fillIn(labels.onlyNPagesPerUpload, maxPage);
  return (
    <FilePreview
      header={header}
      files={pdfs}
      onChange={setPdfs}
      renderFile={({ path }) => (
        <View style={styles.file}>
          <Await
            isThere={path in pages}
            load={async () => {
              const ratios = await readPages(path).catch(error => {
                // What reads it may still come.
                if (isMissingPart(error)) throw error;
                return orNull(error);
              });
              setPages(all => ({ ...all, [path]: ratios ?? [] }));
            }}
          >
            <FlatList
              data={pages[path]}
              renderItem={({ item: ratio, index }) => (
                <Page uri={path} index={index} width={width} height={width / ratio} />
              )}
              ListEmptyComponent={
                <View style={styles.file}>
                  <Notice icon="error-outline" text={messages.fileNotReadable} />
                </View>
              }
              contentContainerStyle={styles.pages}
            />
          </Await>
        </View>
      )}
      renderThumbnail={({ path }) => <Page uri={path} width={91} height={91} />}
      selectText={total ? text : undefined}
      canSelect={canSelect}
      onSelect={() => onSelect({ files: chosen })}
    />
  );
}

type PageProps = { uri: string; index?: number; width: number; height: number };

function Page({ uri, index = 0, width, height }: PageProps) {
  const [picture, setPicture] = useState<string>();
  useEffect(() => {
    const drawing = loadPart(() => drawPage(uri, index, PixelRatio.getPixelSizeForLayoutSize(width)));
    drawing.then(setPicture, console.warn);
    return () => {
      drawing.then(removeFile).catch(() => {});
    };
  }, [uri, index, width]);
  return <Picture uri={picture} style={{ width, height }} />;
}

const styles = StyleSheet.create({
  file: { flex: 1, backgroundColor: COLOR.WHITE },
  pages: { gap: space.s, backgroundColor: COLOR.SYSTEM_GRAY },
});
