namespace Quorzel.Models;

public partial class UserSettings
{
    /// <summary>Copies the settings. The times settled here go to the source, so only its later copies carry them.</summary>
    public UserSettings Clone()
    {
        var copy = (UserSettings)MemberwiseClone();
        SettleTimes();

        copy.unapproved_group = unapproved_group?.Clone();
        copy.default_chat_phrases = default_chat_phrases?.ToList();
        copy.default_emotes_names = default_emotes_names?.ToList();
        copy.shown_competitions_game_modules = shown_competitions_game_modules?.ToList();
        copy.quick_chat_phrases = quick_chat_phrases?.ToList();
        copy.rooms_game_modules = rooms_game_modules?.ToList();
        copy.report_chat_rooms = report_chat_rooms?.ToList();
        return copy;
    }

    /// <summary>What counts down begins at the first call.</summary>
    internal void SettleTimes()
    {
        if ((int?)jls_info?["ends_within"] is not { } seconds)
            jls_info_timer = Time.Now;
        else
            jls_info_timer ??= Time.Now.AddSeconds(seconds);

        if (realtimeSinceStartup == 0)
            realtimeSinceStartup = (float)Time.SinceStart;
        came_at ??= Time.UtcNow;
    }
}
