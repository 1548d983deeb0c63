namespace Quorzel;

/// <summary>What is heard of dice and pawns.</summary>
static class TawlaSounds
{
    static readonly SoundFolder clips = new("Tawla");

    public static void PlayStartingDice() => clips.Play("starting_dice");

    public static void PlayDrawDices() => clips.Play("draw_rolling");

    public static void PlayRollButton() => clips.Play("roll_button");

    public static void PlayRollingDice() => clips.PlayOneOf("rolling_dice");

    public static void PlayDiceWon() => clips.Play("dice_won");

    public static void PlayDoubleDice() => clips.Play("double_dice");

    public static void PlayContainerCell() => clips.Play("container_cell");

    public static void PlayPawnSelection() => clips.PlayOneOf("pawn_selection");

    public static void PlayInvalidPawn() => clips.Play("invalid_pawn");

    public static void PlayMovePawn() => clips.PlayOneOf("move_pawn");

    public static void PlayMovePawnOut() => clips.Play("move_pawn_out");
}
