import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAction } from '../../../shell/act';
import { useForm } from '../../../shell/form';
import { goBack } from '../../../shell/navigate';
import { errorToast, successToast } from '../../../shell/toast';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { Blocking } from '../../../ui/layers/Blocking';
import { useIsHere } from '../../../ui/layers/navigation';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { space } from '../../../ui/theme';
import { entriesFor, problemsWith } from './application';
import { Cities, Clubs, Days, Hours, Languages, Level, Sports } from './ChosenFields';
import { MediumField, ShownField, TypedField } from './Fields';
import { sendApplication } from './sendApplication';

export default function CoachApplyForm() {
  const user = useUser();
  const isHere = useIsHere();
  const [isSent, setSent] = useState(false);
  const form = useForm({ start: entriesFor(user ?? {}), problemsWith, draft: 'coach application' });

  const sending = useAction(sendApplication, {
    done() {
      successToast('Application submitted sucessfully');
      form.forget();
      setSent(true);
    },
  });

  // Only once the waiting layer has gone: in a browser it would take this step back for itself.
  const leave = useEffectEvent(() => isHere() && goBack());
  useEffect(() => {
    if (isSent && !sending.isRunning) leave();
  }, [isSent, sending.isRunning]);

  function submit() {
    const problem = form.judge();
    if (problem) errorToast(problem);
    else if (user) sending.run(user._id, form.values);
  }

  return (
    <Screen title="Coach Application Form" onBack={goBack}>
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
      <View style={styles.end}>
        <Buttons>
          <Button title="Cancel" look="outline" onPress={goBack} />
          <Button title="Submit" busy={sending.isRunning} onPress={submit} />
        </Buttons>
      </View>
      <Blocking isOpen={sending.isRunning} message="Please wait …" />
    </Screen>
  );
}

const styles = StyleSheet.create({ end: { marginTop: space.m } });
