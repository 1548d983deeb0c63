namespace Quorzel;

public static partial class StorageHelper
{
    static partial void SideEffects(string key, string value)
    {
        if (key == SoundKey)
            SoundManager.isEnabled = value == "true";
        if (key == LanguageKey)
            I18n.Speak(value);
    }
}
