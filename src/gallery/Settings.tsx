/*
 * Lets the user switch the color scheme and the language of the gallery through two rows of tabs.
 * The scheme is kept in local state and passed on to the theme, while the language is held by
 * `AppMessages` and read from there on each render.
 */
import { useState } from 'react';
import { AppMessages } from '#/messages/appMessages';
import { Tabs } from '#/views/small/Tabs';
import { setColorScheme } from '#/views/theme/colorScheme';
import { GallerySection } from './GallerySection';
import { toOptions } from './toOptions';

const appearances = toOptions(['system', 'light', 'dark']);
const languages = toOptions(['en', 'ar', 'de', 'th', 'ja']);

export function Settings() {
  const [appearance, setAppearance] = useState<keyof typeof appearances>('system');
  // Updates both places: the state moves the selected tab, and `setColorScheme` applies the
  // choice.
  const applyAppearance = (newAppearance: typeof appearance) => {
    setAppearance(newAppearance);
    setColorScheme(newAppearance);
  };
  return (
    <GallerySection name="Color scheme and language">
      <Tabs labels={appearances} selected={appearance} onSelect={applyAppearance} />
      <Tabs
        labels={languages}
        selected={AppMessages.current.tag as keyof typeof languages}
        onSelect={(tag) => AppMessages.load(tag)}
      />
    </GallerySection>
  );
}
