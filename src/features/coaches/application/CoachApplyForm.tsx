/*
 * Shows the application form for coaches and submits it. useForm holds the entries, their problems
 * and a draft; the fields all work on that one form, and useSubmit gets it together with the
 * player's id. Submitting shows in two stages: during isWaiting the fields are told so through
 * FieldsWait and a line asks the player to stay, and during isSending a blocking message is open.
 * The Submit button is busy in both.
 */
import { StyleSheet, View } from 'react-native';

import { useForm } from '../../../shell/form';
import { goBack } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { FieldsWait } from '../../../ui/FieldFrame';
import { Blocking } from '../../../ui/layers/Blocking';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { entriesFor, problemsWith } from './application';
import { Cities, Clubs, Days, Hours, Languages, Level, Sports } from './ChosenFields';
import { MediumField, ShownField, TypedField } from './Fields';
import { useSubmit } from './useSubmit';

export default function CoachApplyForm() {
  const user = useUser();
  // Without a user the profile is an empty object. The phone number then starts empty, the player
  // can't type one, and problemsWith answers "Enter Mobile number".
  const form = useForm({ start: entriesFor(user ?? {}), problemsWith, draft: 'coach application' });
  const { submit, isWaiting, isSending } = useSubmit(form, user?._id);

  // From the name down to the sessions, the fields that must be filled stand in the order in which
  // problemsWith tells what is missing, so the first problem told is the topmost one. The phone
  // number is the exception: it stands higher but is checked after the sessions. Moving a field
  // means moving its test as well.
  return (
    <Screen title="Coach Application Form" onBack={goBack}>
      <FieldsWait value={isWaiting}>
        <Section title="Please enter the following details">
          <TypedField form={form} name="name" />
          <Level {...form} />
          <Languages {...form} />
          <Days {...form} />
          <Hours {...form} />
          <ShownField form={form} name="mobileno" label="Phone Number" />
          <ShownField form={form} name="email" label="Email Id" />
          <Sports {...form} />
          <Clubs {...form} />
          <MediumField form={form} name="image" />
          <Cities {...form} />
          <ShownField form={form} name="bio" label="Bio" />
          <TypedField form={form} name="certification" />
          <TypedField form={form} name="years" />
          <TypedField form={form} name="extraInfo" />
          <TypedField form={form} name="qualification" />
          <TypedField form={form} name="sessions" />
          <MediumField form={form} name="video" />
        </Section>
        <Section title="Add reference details below">
          <TypedField form={form} name="name1" />
          <TypedField form={form} name="number1" />
          <TypedField form={form} name="name2" />
          <TypedField form={form} name="number2" />
        </Section>
        <Section title="Attach File">
          <MediumField form={form} name="attachment1" />
          <MediumField form={form} name="attachment2" />
        </Section>
      </FieldsWait>
      <View style={styles.end}>
        <Buttons>
          <Button title="Cancel" look="outline" onPress={goBack} />
          <Button title="Submit" busy={isWaiting || isSending} onPress={submit} />
        </Buttons>
        <Text aria-live="polite" look="note" tone="second" center>
          {isWaiting ? 'Stay here: it is sent once your files are uploaded.' : '\u00A0'}
        </Text>
      </View>
      <Blocking isOpen={isSending} message="Please wait …" />
    </Screen>
  );
}

/**
 * For the buttons and the line below them. That line is never empty: a non-breaking space holds
 * its height, so nothing shifts when the words come, and the live region is already there when its
 * text changes, which screen readers need to announce it.
 */
const styles = StyleSheet.create({ end: { gap: space.s, marginTop: space.m } });
