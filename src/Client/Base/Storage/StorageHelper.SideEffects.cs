namespace Quorzel;

public static partial class StorageHelper
{
    static partial void SideEffects(string key, string value)
    {
        if (key == SoundKey)
            SoundManager.isEnabled = value == "true";
        if (key != LanguageKey)
            return;
        I18n.Speak(value);
        if (HelpshiftHelper.IsInstalled)
            HelpshiftHelper.Desk.SetLanguage(I18n.Locale());
    }
}
