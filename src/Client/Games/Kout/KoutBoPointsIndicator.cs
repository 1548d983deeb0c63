using System.Globalization;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>
/// The nine tricks of the hand, ours from one end and theirs from the other, and a mark where the contract is made. Above
/// them both scores. A tap opens the table of scores.
/// </summary>
sealed class KoutBoPointsIndicator : StateWidget
{
    const int Tricks = 9;
    const float SegmentHeight = 10;

    static readonly SKColor GRAY = new(47, 47, 47),
        BLUE = new(61, 114, 182),
        RED = new(168, 25, 34),
        WHITE = SKColors.White;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:hs:num_eaten", "change:gs:hs:bid", "change:gs:hs:bidder", "change:gs:team_scores"];

    /// <summary>From our end to theirs.</summary>
    public required RoundedImage[] pointsSegments { get; init; }
    public required SideScore ours { get; init; }
    public required SideScore theirs { get; init; }
    public required Button button { get; init; }

    public static SceneObject Build()
    {
        var (us, them) = (new SideScore("ingame.score.us"), new SideScore("ingame.score.them"));
        RoundedImage[] segments =
        [
            .. Enumerable.Range(0, Tricks).Select(static _ => new RoundedImage { Radius = Corners.Pill, TakesRays = false }),
        ];
        var bar = new Row("Segments", 8) { ExpandsWidth = true, Components = { new LayoutElement { MinHeight = SegmentHeight } } };
        foreach (var segment in segments)
            bar.Children.Add(
                new SceneObject("Segment")
                {
                    Components =
                    {
                        segment,
                        new LayoutElement { PreferredHeight = SegmentHeight, FlexibleWidth = 1 },
                    },
                }
            );
        var press = new Button();
        return new Column("PointsIndicator", 6, Alignment.MiddleCenter)
        {
            Padding = new(24, 10),
            ExpandsWidth = true,
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                press,
                new KoutBoPointsIndicator
                {
                    pointsSegments = segments,
                    ours = us,
                    theirs = them,
                    button = press,
                },
            },
            Children =
            {
                new SceneObject("Scores")
                {
                    Components =
                    {
                        TableLayout.Current.IsWide
                            ? new VerticalGroup { Alignment = Alignment.MiddleCenter }
                            : new HorizontalGroup
                            {
                                Alignment = Alignment.MiddleCenter,
                                Spacing = 24,
                                ExpandsWidth = true,
                            },
                        new ReadingOrder(),
                    },
                    Children = { us, them },
                },
                bar,
            },
        };
    }

    public override void Change()
    {
        foreach (var segment in pointsSegments)
            segment.Color = GRAY;
        var me = GameStore.GetMyIndex();
        ours.Total.Text = ScoreOf(me);
        theirs.Total.Text = ScoreOf(me + 1);
        var (bidder, bid) = ((int)GameStore.Read("hs.bidder", -1), (int)GameStore.Read("hs.bid", -1));
        if (bidder < 0 || bid < 0)
        {
            ours.Eats.Text = theirs.Eats.Text = "";
            return;
        }
        var isOurs = (me + bidder) % 2 == 0;
        var (we, they) = (EatenBy(me), EatenBy(me + 1));
        if (bid > 0)
            pointsSegments[isOurs ? bid - 1 : Tricks - bid].Color = WHITE;
        for (var i = 0; i < we; i++)
            pointsSegments[i].Color = BLUE;
        for (var i = 0; i < they; i++)
            pointsSegments[Tricks - 1 - i].Color = RED;
        ours.ShowEats(we, isOurs ? bid : Tricks + 1 - bid);
        theirs.ShowEats(they, isOurs ? Tricks + 1 - bid : bid);
    }

    protected override void WhenCreated() => button.Clicked.AddListener(ScoreTableButton.ShowScoresPopup);

    static int EatenBy(int side) =>
        Math.Min(Tricks, GameStore.Read("hs.num_eaten")?.Where((_, seat) => seat % 2 == side % 2).Sum(tricks => (int)tricks) ?? 0);

    static string ScoreOf(int side) => GameStore.ReadFromArray($"team_scores.{side % 2}", 0).ToText();

    /// <summary>A side: its name, its score, and its tricks against those that it needs.</summary>
    internal sealed class SideScore : Row
    {
        public SideScore(string term)
            : base(term[(term.LastIndexOf('.') + 1)..], 16, Alignment.MiddleCenter)
        {
            Children.Add(PopupPanel.Line("Side", term, Theme.Caption1, Theme.Mist));
            Children.Add(new Words("Total", Total));
            Children.Add(new Words("Eats", Eats));
        }

        public Label Total { get; } = Theme.Headline2.Label(Theme.BrassLight);

        public Label Eats { get; } = Theme.Caption1.Label(Theme.Mist);

        public void ShowEats(int taken, int needed) => Eats.Text = string.Create(CultureInfo.InvariantCulture, $"{taken}/{needed}");
    }
}
