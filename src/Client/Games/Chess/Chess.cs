using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Chess>(Colour = 0xFF6B4A3A)]

namespace Quorzel;

/// <summary>The server knows the rules: it says which moves there are, and whose clock has run out.</summary>
public sealed class Chess : Game
{
    public override TableLayout Arrange(TableLayout usual) => BoardTable.Arrange(usual);

    public override bool HasCardStyle() => false;

    /// <summary>Players have clocks for the whole game.</summary>
    public override bool HasSpeedOption() => false;

    public override bool ShouldHavePreDrop() => false;

    public override List<List<JToken>> GetRoundScores() => [null!, null!];

    public override SceneObject? SeatBadge(int screenSeat) => SideBadge.Build(screenSeat, "Sprites/Chess/white_pawn", "Sprites/Chess/black_pawn");

    public override bool HasPlayerScore() => false;

    public override bool HasScoreSheet => false;

    public override void AskToResign()
    {
        if (ChessGameUI.Instance is { } table)
            table.OpenConfirmResignPopUp();
    }

    public override bool HasCustomEffect() => true;

    /// <summary>The effect honours the winner by itself.</summary>
    public override bool HasConfettiPreSummary() => false;

    /// <summary>Players may look at the board as long as they like.</summary>
    public override void Conclude(PreSummaryPopUp popup, float effectLasts)
    {
    }

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(false);
        if (GameStore.HasChanged("last_move"))
            PlayGameSound("move_pawn", false, 0);
    }

    /// <summary>Says "check" over the player who has just given it.</summary>
    public override void ActionBubble()
    {
        var before = (int)GameStore.ReadOld("hs.player_turn", 0);
        if ((int)GameStore.Read("hs.player_turn", 0) != before && GameStore.Read("check") is JArray { Count: > 0 })
            EmitActionBubble(I18n.TFixer("ingame.chess.check"), before, "text");
    }
}
