using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Tells whoever comes too late to his game in a competition why he only watches it.</summary>
sealed class MissedGame : StateWidget
{
    const string Popup = "competition_game_missed";

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:players_info"];

    /// <summary>The last game of which the player knows how it began.</summary>
    long? known;

    public override void Change()
    {
        if (known == GameStore.GameID || !GameStore.IsTableOnScreen())
            return;
        // Whoever leaves it himself needs no explanation.
        if (GameStore.IAmPlaying())
            known = GameStore.GameID;
        if (!GameStore.IsMissingGame())
            return;
        known = GameStore.GameID;
        PopupsScheduler.Show(
            new BasePopup(Popup)
            {
                Header = I18n.T("competition.game.missed.title"),
                Message = I18n.T("competition.game.missed"),
                Buttons =
                [
                    new()
                    {
                        Title = I18n.T("competition.game.missed.back"),
                        Callback = static () =>
                        {
                            PopupsScheduler.Dismiss(Popup);
                            GamesHelper.LeaveGame();
                        },
                    },
                    new() { Title = I18n.T("competition.game.missed.watch"), Callback = static () => PopupsScheduler.Dismiss(Popup) },
                ],
            }
        );
    }
}
