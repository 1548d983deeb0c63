using Newtonsoft.Json.Linq;
using Quorzel.Games.Zadezuza;

[assembly: GameModule<Quorzel.Zadezuza>(Colour = 0xFF6A3A22)]
[assembly: GameModule<Quorzel.ZadezuzaComplex>(Colour = 0xFF6A3A22)]

namespace Quorzel;

/// <summary>Cards move marbles round a board, two players against two. The server says what each card allows.</summary>
public class Zadezuza : Game
{
    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Portrait, IsInNewSystem: false);

    public override bool IsRenewed => true;

    public override TableSizes? Sizes => null;

    public override bool ShowsCardBacks => true;

    public override bool HasScoreSheet => false;

    public override string Measure => "marbles";

    public override bool KeepsTallCanvas => true;

    /// <summary>Cards look out above whoever sits opposite.</summary>
    public override float? BroadHeight => TableLayout.TallestWithoutFrame + 110;

    public override TableLayout Arrange(TableLayout usual) => ZadezuzaTable.Arrange(usual.WithTallTable);

    public override SceneObject? SeatBadge(int screenSeat) => ZadezuzaSeatColour.Build(screenSeat);

    public override List<List<JToken>> GetRoundScores() => [];

    public override void PlayTrick() { }

    public override bool GoesOtherWayRound => true;

    public override string DeckIn(string stackName) => stackName;

    public override bool EmotesLeaveSeat => false;

    public override bool ShouldHavePreDrop() => true;

    public override int? GetDefaultNumOfPlayers() =>
        SignedIn.Settings is not { zadezuza_two_players: true } settings ? null
        : settings.zadezuza_default_two_players ? 2
        : 4;

    /// <summary>Says over the player that a card did nothing but burn.</summary>
    public override void ActionBubble()
    {
        if (
            GameStore.HasChanged("hs.threw")
            && (bool)GameStore.Read("hs.threw", false)
            && (bool)GameStore.Read("last_thrown.burned", false)
        )
            EmitActionBubble(I18n.TFixer("games.zadezuza.burnt"), GameStore.GetCurrentPlayerTurnIndex, "text");
    }
}

/// <summary>A ten may burn the next player's card, and a king takes everything on its way.</summary>
public sealed class ZadezuzaComplex : Zadezuza
{
    public override string? Table => "Zadezuza";

    public override string? PopupsFolder => "Zadezuza";

    public override TableSizes? Sizes => TableSizes.AcrossWidth;
}
