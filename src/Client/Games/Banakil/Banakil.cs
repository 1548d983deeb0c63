using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Melds;
using Quorzel.Shared.UI.Popups.Core;

[assembly: GameModule<Quorzel.Banakil>(Colour = 0xFF33446F)]

namespace Quorzel;

/// <summary>Jokers and twos are wild. Whoever takes a card from the fire takes all above it too.</summary>
public sealed class Banakil : MeldGame
{
    public override string? Table => LoadGame.GetBanakilTemplateName(nameof(Banakil));

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Both, IsInNewSystem: true);

    public override bool ShowsCardBacks => true;

    public override bool DrawsStacksAgain => true;

    public override MeldRules Rules => new BanakilRules { ChangesEnds = SignedIn.Settings is { nzool_indicator_move_bankal: true } };

    public override bool ShowsLastMove => SignedIn.Settings is { banakil_last_move_indicators: true };

    public override bool HasTurnedArea => SignedIn.Settings is { banakil_player_area_rtl: true };

    /// <summary>Equal cards are no meld here, but for two ranks.</summary>
    public override string NoMeldHint => "banakil.no_meld";

    /// <summary>Only over the melds of the player's own side.</summary>
    public override bool ShowsPlacement(SceneObject meld) =>
        SignedIn.Settings is { nzool_indicator_tooltip_banakil: true } && meld.Parent?.Get<SideNzoolStacksController>()?.indexUI == 0;

    public override int? GetDefaultNumOfPlayers() => 4;

    /// <summary>All burnt cards can be seen.</summary>
    public override bool KeepsTallCanvas => true;

    public override MeldLayout Arrange(MeldLayout usual, bool isWide) =>
        isWide
            ? usual with
            {
                Deck = usual.Deck with { X = 300 },
                FireWidth = 560,
            }
            : usual with
            {
                Deck = new(202, 244),
                Fire = new(-62, 244),
                FireWidth = 396,
                CardWidth = 112,
            };

    public override bool CanGoDown(List<List<JToken>> groups) => groups.Count > 0;

    public override Vector2 HoldAt(CardMarkerBounds card, bool isOutOfStack) => HoldBeside(card, isOutOfStack);

    public override void ShowError(string msg)
    {
        base.ShowError(msg);
        NzoolTooltip.ins?.HideToolTip();
    }

    protected override void TakeFrom(JArray fire) =>
        PopupsScheduler.Show(new BasePopup(BanakilTakePopUp.Id) { TemplatePath = BanakilTakePopUp.Path });

    protected override bool HasWon(int column, int winner) => column == winner % 2;

    protected override JToken NameOf(JToken card, bool isLaidOff) => card["id"]!;
}
