/*
 * Draws one button per `AppLanguage` and marks the current one. It keeps no selection of its own,
 * but hands each press to the caller.
 */
import { checkmark } from 'ionicons/icons';
import { AppLanguage } from '#/models/language';
import { Icon } from '#/views/art/Icon';
import styles from './LanguageChooserView.module.css';

interface LanguageChooserViewProps {
  /**
   * Compared by identity, so it must be one of the `AppLanguage` values, not a copy.
   */
  readonly currentLanguage: AppLanguage;
  /**
   * Also called for the current language.
   */
  readonly onChosen: (language: AppLanguage) => void;
}

export function LanguageChooserView({ currentLanguage, onChosen }: LanguageChooserViewProps) {
  return (
    <ul className={styles.list}>
      {Object.values(AppLanguage).map((language) => (
        <li key={language.name}>
          <button
            type="button"
            className={styles.language}
            aria-current={language === currentLanguage}
            onClick={() => onChosen(language)}
          >
            <bdi>{language.displayName}</bdi>
            {language === currentLanguage && <Icon icon={checkmark} />}
          </button>
        </li>
      ))}
    </ul>
  );
}
