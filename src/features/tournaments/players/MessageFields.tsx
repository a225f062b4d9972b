import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { pickPdf } from '../../../platform/media/pickPdf';
import type { PlayersNotification } from '../../../services/tournamentMatches';
import type { Form, Problems } from '../../../shell/form';
import { Button } from '../../../ui/Button';
import { Card } from '../../../ui/Card';
import { ChipChoice } from '../../../ui/ChipChoice';
import { Field } from '../../../ui/Field';
import { FieldsWait } from '../../../ui/FieldFrame';
import { IconLine } from '../../../ui/IconLine';
import { rare } from '../../../ui/icons/rare';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';

type Values = Required<Pick<PlayersNotification, 'title' | 'description' | 'type'>>;

export type Attachment = PlayersNotification['attachment'];

export const blankMessage: Values = { title: '', description: '', type: 'PN' };

export const problemsWith = ({ title, description }: Values): Problems<Values> => ({
  ...(title === '' && { title: "Tittle can't be empty" }),
  ...(description === '' && { description: "Description can't be empty" }),
});

const types = [
  { title: 'Push Notification', value: 'PN' },
  { title: 'Email', value: 'EMAIL' },
  { title: 'All', value: 'ALL' },
] as const;

interface Props extends Form<Values> {
  attachment: Attachment;
  onAttach: (file: Attachment) => void;
}

export function MessageFields({ values, problems, change, hold, attachment, onAttach }: Props) {
  const waits = use(FieldsWait);

  async function selectPDF() {
    const file = await pickPdf();
    if (file) onAttach(file);
  }

  return (
    <View style={styles.fields}>
      <Field
        ref={field => hold('title', field)}
        label="Title"
        placeholder="Enter TItle"
        value={values.title}
        error={problems.title}
        onChange={title => change({ title })}
      />
      <View style={styles.attachment}>
        <IconLine icon={rare.paperclip}>Attachment</IconLine>
        <Card style={styles.file}>
          <Button title="Choose File" look="quiet" size="small" disabled={waits} onPress={selectPDF} />
          <Text aria-live="polite" tone={attachment ? 'first' : 'third'}>
            {attachment ? 'selctedpdf.pdf' : 'Select Pdf'}
          </Text>
        </Card>
      </View>
      <ChipChoice
        label="Notification Type?*"
        tip="A push notification reaches the players in the app, an email in their inbox."
        choices={types}
        value={values.type}
        onChange={type => change({ type })}
      />
      <Field
        ref={field => hold('description', field)}
        multiline
        label="Description"
        placeholder="Enter Description"
        value={values.description}
        error={problems.description}
        onChange={description => change({ description })}
        style={styles.description}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: space.l },
  attachment: { gap: space.xs + 2 },
  file: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.s },
  description: { minHeight: 150 },
});
