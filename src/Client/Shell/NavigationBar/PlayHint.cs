namespace Quorzel;

/// <summary>Home shows new players where to press to play, until they have done so once. Other hints wait for it.</summary>
static class PlayHint
{
    public static bool IsDue =>
        SignedIn.IsNew
        && SignedIn.Settings is { ftue_selector: true }
        && !Whereabouts.Now.IsGameExplained
        && !StorageHelper.ES3_Load(StorageHelper.GamesSelectorToolTip, false);
}
