/*
 * Asks for the free seat this button belongs to when the button is clicked. Join runs its checks
 * in order: an event game ends in an error popup, a missing game or seat ends it silently, and a
 * protected table without a known password opens the password popup instead of sending.
 */
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The button of a free seat.</summary>
public sealed class SitHereUI : Component
{
    public void Join()
    {
        if (GameStore.IsEventGame())
        {
            PopupsScheduler.Show(
                new BasePopup("events_game_not_allowed_to_sit_here")
                {
                    Header = I18n.T("error"),
                    Message = I18n.T("game_event.sit_here_error"),
                }
            );
            return;
        }
        if (GameStore.GameID is not { } id || Object.GetInParents<PlayerUI>() is not { } seat)
            return;
        var isProtected = (bool)GameStore.Read("password_protected", false);
        var password = GetPassword();
        // The popup gets the game and the seat through static fields, so they are set before it is
        // shown.
        if (isProtected && string.IsNullOrEmpty(password))
        {
            (PasswordWarningPopUp.gid, PasswordWarningPopUp.index) = (id, seat.Index);
            PopupsScheduler.Show(new BasePopup("password_popup") { TemplatePath = "Prefabs/Popups/Games/OldPopups/PasswordWarning" });
            return;
        }
        GamesHelper.SendJoinRequest(id, seat.Index, isProtected ? password : null);
    }

    /// <summary>The one that came with the way to this very table.</summary>
    public static string? GetPassword()
    {
        var opened = UniduxWrapper.State.GetState<GameListState>();
        // A password that came with another table is dropped here, so that a protected table then
        // asks for its own.
        return opened.goToGame == GameStore.GameID ? opened.gamePassword : null;
    }

    protected override void WhenStarted() => Object.Get<Button>()?.Clicked.AddListener(Join);
}
