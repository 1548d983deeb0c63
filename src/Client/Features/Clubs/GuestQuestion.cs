using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Guests who may not play in a club are asked to join it.</summary>
static class GuestQuestion
{
    const string Id = "guest_cant_play_games";

    /// <param name="showsWay">Offers the page on which one joins.</param>
    public static void Ask(bool showsWay = true)
    {
        PopupButton[] way = showsWay ? [new() { Title = I18n.T("inclub.guest.join_club"), Callback = ShowWay }] : [];
        PopupsScheduler.Show(
            new BasePopup(Id)
            {
                Message = I18n.T("inclub.guests.popups_join_to_play"),
                Buttons = [.. way, new() { Title = I18n.T("close"), Callback = () => PopupsScheduler.Dismiss(Id) }],
            }
        );
    }

    static void ShowWay()
    {
        PopupsScheduler.DismissAll();
        InClubScene.ins?.OpenSubSceneByName("clubInfo");
    }
}
