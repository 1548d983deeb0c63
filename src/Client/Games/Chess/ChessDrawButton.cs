[assembly: Quorzel.TableButton<Quorzel.ChessDrawButton>(Quorzel.ButtonGroup.Game, order: 80)]

namespace Quorzel;

/// <summary>Offers a draw.</summary>
sealed class ChessDrawButton : TableButton
{
    readonly string[] events = ["change:gs", "change:gs:hs:player_turn"];

    public override string Icon => "draw";

    public override string Term => "ingame.chess.offer_draw";

    public override bool IsOffered => GameStore.IsChess() && GameStore.InState("in_hand") && GameStore.IAmPlaying();

    public override void ButtonClicked() => ChessGameUI.Instance?.OpenRequestDrawPopUp();

    protected override void WhenEnabled()
    {
        GameEventManager.On(this, events, Check);
        Check();
    }

    void Check() => ShowWhetherAllowed(ChessGameUI.CanOfferDraw);
}
