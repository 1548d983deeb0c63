using System.Globalization;

namespace Quorzel;

/// <summary>How the whole game stands: the score of each side or seat, and the round. A tap opens the table of scores.</summary>
public partial class GameRoundsScore : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:round"];

    public Button scorePopupButton { get; private set; } = null!;

    /// <summary>By screen seat. Partners share the first two.</summary>
    public SceneObject[] scores { get; private set; } = [];

    /// <summary>None where the game's goal says it already.</summary>
    public SceneObject? rounds { get; private set; }

    int maxRounds;

    public void RoundChange()
    {
        if (rounds == null)
            return;
        maxRounds = GameStore.HasMaxRounds() ? GameStore.GetMaxRounds() : 0;
        rounds.SetActive(maxRounds > 0);
        var text = rounds.Get<LocalizedText>()!;
        text.SetParameter("round", GameStore.GetCurrentRound().ToString(CultureInfo.InvariantCulture));
        text.SetParameter("max", maxRounds.ToString(CultureInfo.InvariantCulture));
    }

    public virtual void RenderScores()
    {
        var players = (int)GameStore.Read("num_players", 0);
        var isPartnered = PlayerScoreUI.RealPartnering();
        for (var seat = 0; seat < scores.Length; seat++)
        {
            scores[seat].SetActive(isPartnered ? seat < 2 : (players, seat) is not ((3, 2) or (2, 1 or 3)));
            scores[seat].Find("Side").OrNull()?.SetActive(isPartnered);
            scores[seat].Find("Owner").OrNull()?.SetActive(!isPartnered);
        }
        // The badges count the players, not the places.
        scores[2].GetInChildren<PlayerScoreUI>(includeInactive: true)!.index = players == 2 ? 1 : 2;
        scores[3].GetInChildren<PlayerScoreUI>(includeInactive: true)!.index = players == 3 ? 2 : 3;
    }

    public virtual void ShowScoresPopup() => ScoreTableButton.ShowScoresPopup();

    public override void Change() => RoundChange();

    protected override void Restore()
    {
        RoundChange();
        RenderScores();
    }

    protected override void WhenStarted() => scorePopupButton.Clicked.AddListener(ShowScoresPopup);
}
