namespace Quorzel;

/// <summary>How two sides stand, in the whole game and in this hand. The score that has grown draws the eye.</summary>
public sealed partial class PartnersGameScore : StateWidget
{
    const int Sides = 2;

    int[] scoreTeams = new int[Sides];

    protected override string[] events { get; } =
    [
        "change:gs",
        "change:gs:hs",
        "change:gs:hs:estimations",
        "change:gs:hs:num_eaten",
        "change:gs:hs:scores",
        "change:gs:hs:bids",
        "change:gs:eats",
        "change:gs:hs:num_eaten_hearts",
        "change:gs:hs:queen_eater",
        "change:gs:hs:diamonds_10_eater",
        "change:gs:hs:has_eaten",
        "change:gs:state",
        "change:gs:scores",
        "change:gs:team_scores",
        "change:gs:overall_scores",
    ];

    public Button button { get; private init; } = null!;

    /// <summary>Our whole score and theirs, then those of the hand: our partner's, and that of the seat after him.</summary>
    public Label[] playersTextIndex { get; private init; } = [];

    /// <summary>Tell who leads.</summary>
    public Graphic[] overAllScoreBorders { get; private init; } = [];

    public override void Change()
    {
        if (!GameStore.Exists("num_players"))
            return;
        HandScore();
        OverAllScore();
    }

    protected override void WhenEnabled()
    {
        scoreTeams = new int[Sides];
        base.WhenEnabled();
    }

    protected override void WhenStarted() => button.Clicked.AddListener(ScoreTableButton.ShowScoresPopup);

    void HandScore()
    {
        for (var place = Sides; place < playersTextIndex.Length; place++)
        {
            var seat = GameStore.MapIndexToRealIndex(place);
            if (seat < 0)
                return;
            playersTextIndex[place].Text = GameStore.gameModule?.PlayerHandScore(seat)?["score"].ToText() ?? "0";
        }
    }

    void OverAllScore()
    {
        var scores = TeamScores.Of(GameStore.gameModule?.IsPartnering() == true);
        var shown = new int[Sides];
        for (var side = 0; side < Sides; side++)
        {
            var seat = (GameStore.GetMyIndex() + side) % Math.Max(1, GameStore.GetNumPlayers());
            playersTextIndex[side].Text = TeamScores.TextOf(seat, scores);
            overAllScoreBorders[side].Color = TeamScores.ColorOf(TeamScores.StandingOf(seat, scores));
            shown[side] = seat < scores.Count ? (int)scores[seat] : 0;
        }
        if (!shown.SequenceEqual(scoreTeams))
            Flicker(playersTextIndex[shown[0] - scoreTeams[0] > shown[1] - scoreTeams[1] ? 0 : 1]);
        scoreTeams = shown;
    }

    static void Flicker(Label text)
    {
        const double beat = 0.15;
        Tweens.Kill(text);
        text.Color = text.Color.WithAlpha(byte.MaxValue);
        var flicker = Tweens.Sequence();
        for (var time = 0; time < 3; time++)
            flicker.Append(text.FadeTo(0.25f, beat)).Append(text.FadeTo(1, beat));
    }
}
