[assembly: Quorzel.Entry<Quorzel.TellOfLostSettings>(order: 70)]

namespace Quorzel;

/// <summary>Else each start would be the first one again, and nobody would know why. A server that keeps nothing either takes its place.</summary>
sealed class TellOfLostSettings : AfterSignIn
{
    public override void Run()
    {
        if (!GameHost.Current.Preferences.AreKept)
            AnnouncementCommands.ShowWritten(
                I18n.TFixer("settings.are_lost", new Dictionary<string, string> { ["FOLDER"] = GameHost.Current.Platform.Data.Path })
            );
    }
}
