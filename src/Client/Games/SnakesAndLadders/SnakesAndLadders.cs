using Newtonsoft.Json.Linq;
using Quorzel.Rules.SnakesAndLadders;
using Quorzel.Tower;

[assembly: GameModule<Quorzel.SnakesAndLadders>(Colour = 0xFF49316E)]

namespace Quorzel;

/// <summary>A race up a tower. The server moves the pawns, and the table replays it.</summary>
public sealed class SnakesAndLadders : Game
{
    public override int UsualSeats => 2;

    const float SeatsApart = 350,
        OtherSeats = 902,
        OwnX = -390,
        OwnY = -766,
        AboveDie = -610;

    bool isPassSoundPlayed;

    public override bool KeepsTallCanvas => true;

    public override TableLayout Arrange(TableLayout usual)
    {
        SeatPlace Above(float place) => usual.Seats[2] with { Middle = new(place * SeatsApart * TableLayout.AfterReading, OtherSeats) };
        return usual with
        {
            Hint = new(0, AboveDie),
            Seats = [usual.Seats[0] with { Middle = new(OwnX * TableLayout.AfterReading, OwnY) }, Above(-1), Above(0), Above(1)],
        };
    }

    public override SceneObject? SeatBadge(int screenSeat) => SeatColour.Build(screenSeat);

    public override bool HasCardStyle() => false;

    public override string Measure => "way";

    public override bool IsPlayedInRounds => false;

    public override bool HasBoard => true;

    public override bool HasSpeedOption() => false;

    public override bool HasScoreSheet => false;

    public override bool ShouldHavePreDrop() => false;

    public override int? GetDefaultNumOfPlayers() => 2;

    public override List<List<JToken>> GetRoundScores() => throw new NotSupportedException();

    /// <summary>The winner's balloon is to be seen for a while.</summary>
    public override void Conclude(PreSummaryPopUp popup, float effectLasts) => popup.CompletePreSummary(3);

    public override string GetCurrentLB(bool suppressOwn)
    {
        var usual = base.GetCurrentLB(suppressOwn);
        if (GameStore.InState("choose_positions"))
            return "WhoIsStartPopup";
        var mayPick =
            GameController.IsThere && PowerUp.CanPickAPowerUp() && GameStore.IsMyTurn() && !(bool)GameStore.Read("move_animation", false);
        return usual == "" && mayPick ? "PowerUpsPopup" : usual;
    }

    public override void ActionBubble()
    {
        var seat = (int)GameStore.Read("pass_player", -1);
        var isNew = seat >= 0 && !isPassSoundPlayed;
        isPassSoundPlayed = seat >= 0;
        if (!isNew)
            return;
        EmitActionBubble(I18n.TFixer("games.pass"), seat, "text");
        if (!GameController.IsThere || PowerUp.IsPowerUpActivated(PowerUpKind.Reverse, seat))
        {
            PlayGameSound("pass", false, 0);
            return;
        }
        Sounds.PlaySFX("player_angry_pass");
        GameController.Instance.Players.List[seat].Animation.Angry();
    }
}
