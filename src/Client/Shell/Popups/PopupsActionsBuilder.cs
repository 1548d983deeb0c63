namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Gives a popup from an earlier run its parameters back, out of the server's message.</summary>
public static class PopupsActionsBuilder
{
    /// <summary>None for a popup that has no message, or that no feature knows.</summary>
    /// <exception cref="Newtonsoft.Json.JsonException">The message cannot be understood.</exception>
    public static PopupParams? BuildParameters(string id, string? cachedMsg) =>
        string.IsNullOrEmpty(cachedMsg) ? null : Entries.Create<KeptPopup>().Find(popup => popup.IsMine(id))?.Read(cachedMsg);

    /// <summary>The screen that opens at this level, if one does.</summary>
    public static Action? GetDismissActionForLevelUpPopup(int newLevel) =>
        newLevel == FTUE.Helpers.ClubsUnlockLevel() ? FTUE.Helpers.UnlockClubsScene
        : newLevel == FTUE.Helpers.EventsUnlockLevel() ? FTUE.Helpers.UnlockEventsScene
        : null;
}
