using Quorzel.Models;

namespace Quorzel;

/// <summary>A seat's score in the whole game, coloured by who leads.</summary>
sealed class PlayerScoreUI : StateWidget
{
    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:final_result", "change:gs:hs:scores", "change:gs:team_scores", "change:gs:overall_scores"];

    /// <summary>Counted from the player's own seat.</summary>
    public int index;
    public Label? scoreText;
    public Graphic? seatImage;

    /// <summary>Shows whose score it is, where players have their own.</summary>
    public AvatarNewUI? Owner;

    public static bool RealPartnering() => GameStore.gameModule?.IsPartnering() == true && !GamesHelper.IsSyrian();

    public override void Change()
    {
        // Without a result the last scores stay, unless the table has only just been opened.
        if (GameStore.InState("after_hands") && FinalResult.Scores is null && scoreText!.Text != "")
            return;
        var scores = TeamScores.Of(RealPartnering());
        var seat = TeamScores.SeatAfterMe(index);
        scoreText!.Text = TeamScores.TextOf(seat, scores);
        seatImage!.Color = TeamScores.ColorOf(TeamScores.StandingOf(seat, scores));
        Owner.OrNull()?.SetUser(Json.Read<MinUser>(GameStore.GetPlayer(seat)) ?? new());
    }
}
