/*
 * Fits chess into the shared table code by overriding what Game asks of each game: two seats, a
 * board, no dealt cards. No move is judged here. The overrides that follow play read the state in
 * GameStore, and the sounds and the bubble also depend on what the last update changed.
 */
using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Chess>(Colour = 0xFF6B4A3A)]

namespace Quorzel;

/// <summary>The server knows the rules: it says which moves there are, and whose clock has run out.</summary>
public sealed class Chess : Game
{
    public override int CompetitionSeats => 2;

    public override IEnumerable<TableChoice> Choices => [new("chess_player_time", 300, 600, 900) { Usual = 600, Unit = 60 }];

    public override TableSizes? Sizes => new(9.59f, 9.59f, 11.25f, 9.59f);

    public override TableLayout Arrange(TableLayout usual) => BoardTable.Arrange(usual);

    public override bool DealsCards => false;

    public override float TableIsLaidIn => 0.25f;

    public override bool HasCardStyle() => false;

    public override bool HasBoard => true;

    /// <summary>Players have clocks for the whole game.</summary>
    public override bool HasSpeedOption() => false;

    public override bool ShouldHavePreDrop() => false;

    public override List<List<JToken>> GetRoundScores() => [null!, null!];

    public override SceneObject? SeatBadge(int screenSeat) =>
        SideBadge.Build(screenSeat, "Sprites/Chess/white_pawn", "Sprites/Chess/black_pawn");

    public override bool HasPlayerScore() => false;

    public override bool HasScoreSheet => false;

    public override void AskToResign()
    {
        // Without a chess table the request does nothing.
        if (ChessGameUI.Instance is { } table)
            table.OpenConfirmResignPopUp();
    }

    public override bool HasCustomEffect() => true;

    /// <summary>The effect honours the winner by itself.</summary>
    public override bool HasConfettiPreSummary() => false;

    /// <summary>The effect does it.</summary>
    public override void Conclude(PreSummaryPopUp popup, float effectLasts) { }

    /// <summary>
    /// An empty reason gives null. For a resignation, a player who won gets
    /// "message_resign.opponent" and one who did not gets "message_resign.own"; a watcher falls to
    /// the last case and gets plain "message_resign".
    /// </summary>
    public override string? EndReason() =>
        GameStore.Read("game_end_reason").ToText() switch
        {
            "" => null,
            "resign" when GameStore.IAmPlaying() => I18n.T("ingame.chess.message_resign." + (GameStore.iAmWinner() ? "opponent" : "own")),
            var reason => I18n.T("ingame.chess.message_" + reason),
        };

    public override void PlaySounds(bool suppressOwn)
    {
        // The base gets false whatever the caller passed.
        base.PlaySounds(false);
        if (GameStore.HasChanged("last_move"))
            PlayGameSound("move_pawn", false, 0);
    }

    /// <summary>Says "check" over the player who has just given it.</summary>
    public override void ActionBubble()
    {
        // The old turn names who moved: if it goes from 0 to 1 while "check" has entries, the
        // bubble is for 0. While the turn stays the same, nothing is shown.
        var before = (int)GameStore.ReadOld("hs.player_turn", 0);
        if ((int)GameStore.Read("hs.player_turn", 0) != before && GameStore.Read("check") is JArray { Count: > 0 })
            EmitActionBubble(I18n.TFixer("ingame.chess.check"), before, "text");
    }
}
