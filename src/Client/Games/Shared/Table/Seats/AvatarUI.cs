using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The picture of whoever sits at the seat above.</summary>
public sealed class AvatarUI : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:players_info", "change:gs:finished_game", "change:gs:state"];

    public AvatarNewUI avatarNewUI = null!;

    protected override void WhenStarted() => avatarNewUI.TakesTap = AskToSendAway;

    /// <summary>The host may free a seat, if the table was opened so.</summary>
    bool AskToSendAway()
    {
        const string question = "send_away";
        if (Object.GetInParents<PlayerUI>() is not { RealIndex: >= 0 and var seat, Player: { } player } || !GameStore.IAmCreator() || seat == GameStore.GetMyIndex()
            || !GameStore.isKickingAllowed() || GameStore.InState("after_hands"))
            return false;
        PopupsScheduler.Show(new BasePopup(question)
        {
            Header = I18n.T("ingame.send_away"),
            Message = I18n.T("ingame.send_away.message", "USER", RichText.Escape(player["login"].ToText())),
            Buttons = [new() { Title = I18n.T("ingame.send_away.button"), Callback = SendAway }],
        });
        return true;

        void SendAway()
        {
            PopupsScheduler.Dismiss(question);
            // Seats are counted from the own one.
            var count = GameStore.GetNumPlayers();
            GameStore.KickOutPlayer((count + seat - GameStore.GetMyIndex()) % count);
        }
    }

    public override void Change()
    {
        if (Object.GetInParents<PlayerUI>() is not { RealIndex: >= 0 } seat)
            return;
        avatarNewUI.SetUser(Json.Read<MinUser>(seat.Player) ?? new());
        // In the end all are done, and the winner shines.
        if (GameStore.IsPlayerFinishedGame(seat.RealIndex) && !GameStore.InState("after_hands"))
            avatarNewUI.DimAvatar();
        else
            avatarNewUI.UnDimAvatar();
    }
}
