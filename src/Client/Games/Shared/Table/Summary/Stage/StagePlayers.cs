/*
 * Arranges the people on the stage with their pictures, names, places and scores. The constructor
 * chooses between ShowTogether, for winners, a watched game or a single row, and ShowRanked, for
 * several rows when the player has not won. Both build on the private helpers, which take x from
 * the middle and a distance down from the top, and At turns these into anchored positions. The
 * public static pieces serve OtherSide too, which passes finished positions to them. The fields
 * ending and isBright must be set before either layout runs, since the colours of rims and scores
 * depend on them.
 */
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>
/// Those who have the stage at the end of a game, the player first and largest. Places are counted from the middle of
/// its upper edge, where the stage is as large as it was drawn.
/// </summary>
sealed class StagePlayers : KitObject
{
    public const float Height = 630;

    const float NameAlone = 400,
        NameOfTwo = 208,
        NameOfThree = 164,
        Frame = 12,
        SmallestName = 22,
        Beside = 250;

    readonly Ending ending;
    readonly bool isBright;

    /// <param name="winners">How those who have won are called; none for who has not.</param>
    public StagePlayers(Ending ending, IReadOnlyList<FinalRow> rows, string? winners)
        : base("Players")
    {
        this.ending = ending;
        isBright = ending is Ending.Won or Ending.Watched;
        Components.Add(new TransparencyGroup());
        if (isBright || rows.Count == 1)
            ShowTogether(rows, winners);
        else
            ShowRanked(rows);
    }

    /// <summary>Partners, or winners, side by side. A score that all share stands once.</summary>
    void ShowTogether(IReadOnlyList<FinalRow> rows, string? winners)
    {
        // Rows are flattened to one entry for each seat. Sorting by a bool in descending order
        // puts the player first, and as the sort is stable the others keep their order: seats 2,
        // 5, 7 seen from 5 become 5, 2, 7. For a watcher nothing moves.
        var people = rows.SelectMany(row => row.Seats.Select(seat => (Seat: seat, row.Score)))
            .OrderByDescending(player => IsMe(player.Seat))
            .ToArray();
        (float X, float Radius)[] spots = people.Length switch
        {
            1 => [(0, 124)],
            2 => [(-104, 112), (112, 94)],
            _ => [(-172, 92), (0, 78), (172, 78)],
        };
        // Without a wreath around them they have more room at the sides.
        var (size, spread) = isBright ? (1, 1) : (0.88f, 1.16f);
        // The lower edge of the first picture, on which all the others stand as well. A lone
        // winner gives 238 + 124 = 362, and two partners who have lost give 316 + 112 * 0.88,
        // about 415.
        var low = (isBright ? 238 : 316) + spots[0].Radius * size;
        var under = low + (winners is null ? 46 : 66);
        // The scores are compared as text. One person alone counts as shared and so gets the large
        // score below.
        var isShared = people.Select(player => player.Score).Distinct().Count() == 1;
        // Whoever comes first lies above the others.
        for (var i = Math.Min(people.Length, spots.Length) - 1; i >= 0; i--)
        {
            var (x, radius) = (spots[i].X * spread, spots[i].Radius * size);
            Children.Add(Portrait(people[i].Seat, x, low - radius, radius));
            Children.Add(
                Name(
                    people[i].Seat,
                    x,
                    under,
                    people.Length == 1 ? NameAlone : spread * (people.Length == 2 ? NameOfTwo : NameOfThree),
                    Theme.Title3
                )
            );
            if (!isShared && !GameStore.IsWithoutScores())
                Children.Add(Score(people[i].Score, x, under + 62, 52));
        }
        if (winners is not null)
            Children.Add(Mark(winners, 0, low + 4));
        // 54 is half of 108, so the gap of 34 above the score stays the same when the whole is
        // drawn at 0.88.
        if (isShared && !GameStore.IsWithoutScores())
            Children.Add(Score(people[0].Score, 0, under + 34 + 54 * size, 108 * size));
    }

    /// <summary>Each for himself: the player in the middle, those who have lost like him beside him.</summary>
    void ShowRanked(IReadOnlyList<FinalRow> rows)
    {
        const float low = 414;
        // First throws if no row has the player in its first seat, so this layout is only for
        // someone who has played, each in a row of his own.
        var mine = rows.First(row => IsMe(row.Seats[0]));
        var places = FinalResult.Places;
        // Places are looked up by the row's Index, not by its position in the list. Without places
        // all keys are null, and the rows keep the order they came in.
        var others = rows.Where(row => row != mine).OrderBy(row => places?[row.Index]).ToArray();
        // Two others at most are shown: the better placed one at -250, the next at 250.
        for (var i = 0; i < Math.Min(others.Length, 2); i++)
            Show(others[i], i == 0 ? -Beside : Beside, 72, 32, 52);
        // The player is added last and so lies above the others. With just one opponent at -250 he
        // moves to 80, which balances the pair about the middle.
        Show(mine, others.Length == 1 ? 80 : 0, 104, 38, 92);

        // All pictures stand on the line at low: the player's middle is at 414 - 104 = 310, the
        // others' at 414 - 72 = 342. The rank is centred near that line and overlaps the picture's
        // lower edge, so it is added after the picture.
        void Show(FinalRow row, float x, float radius, float name, float score)
        {
            var (seat, isMine) = (row.Seats[0], row == mine);
            Children.Add(Portrait(seat, x, low - radius, radius));
            if (places is not null)
                Children.Add(Rank(places[row.Index], x, low + 2, isMine));
            Children.Add(Name(seat, x, low + 70, isMine ? 300 : 186, new(name, Bold: true)));
            if (!GameStore.IsWithoutScores())
                Children.Add(Score(row.Score, x, low + (isMine ? 152 : 126), score));
        }
    }

    /// <summary>The mark of the winners, for their own frame.</summary>
    public static SceneObject Mark(string term, float x, float fromTop) =>
        new Row("Winners", 12, Alignment.MiddleCenter)
        {
            Transform = { AnchoredPosition = At(x, fromTop), Size = new(0, 58) },
            Padding = new(22, 0),
            Components =
            {
                Theme.ChosenPill.Image(takesRays: false),
                new ContentFitter { Width = Fit.Preferred },
            },
            Children =
            {
                new Icon("crown", Theme.BrassLight, 38),
                new SceneObject("Text")
                {
                    Components =
                    {
                        new TypeStyle(30, Bold: true).Label(Theme.BrassLight),
                        new LocalizedText { Term = term },
                    },
                },
            },
        };

    /// <summary>A player's picture. What is said at the end stands there too.</summary>
    public static SceneObject Portrait(int seat, Vector2 place, float radius, SKColor rim, float rimWidth)
    {
        var picture = new PlayerPicture(2 * radius);
        (picture.Rim.OutlineColor, picture.Rim.OutlineWidth) = (rim, rimWidth);
        var portrait = new SceneObject(string.Create(CultureInfo.InvariantCulture, $"Player{seat}"))
        {
            Transform = { AnchoredPosition = place, Size = new(2 * radius) },
            Children = { picture },
        };
        picture.Component.SetUserWithTag(PlayerAt(seat), string.Create(CultureInfo.InvariantCulture, $"SummaryPlayer{seat}"));
        return portrait;
    }

    public static PlayerName NameOf(int seat, float width, TypeStyle type, Alignment alignment = Alignment.MiddleCenter)
    {
        var name = new PlayerName(type, alignment: alignment)
        {
            Component = { smallestSize = SmallestName },
            Transform = { Size = new(width, type.Size * 1.5f) },
        };
        name.Component.SetUser(PlayerAt(seat), ItemsHelpers.DARK_BACKGROUND);
        return name;
    }

    public static SceneObject Number(string score, Vector2 place, float size, SKColor color)
    {
        var label = new TypeStyle(size, Bold: true).Label(color, score);
        // The box is 300 wide whatever the score, and a long one must stay on one line.
        label.Wraps = false;
        return new Words("ScoreText", label) { Transform = { AnchoredPosition = place, Size = new(300, size) } };
    }

    /// <summary>
    /// The index is compared only while the viewer is playing, so for a watcher no seat counts as
    /// his own.
    /// </summary>
    public static bool IsMe(int seat) => GameStore.IAmPlaying() && seat == GameStore.GetMyIndex();

    /// <summary>
    /// Adds a dark disc behind the public portrait, 12 wider all round: a radius of 124 gives a
    /// disc 272 across. The player's own rim is twice as thick as the others'.
    /// </summary>
    SceneObject Portrait(int seat, float x, float fromTop, float radius)
    {
        var rim = IsMe(seat)
            ? isBright
                ? Theme.BrassLight
                : Theme.Ivory
            : isBright
                ? Theme.Brass
                : Theme.Line;
        var portrait = Portrait(seat, At(x, fromTop), radius, rim, IsMe(seat) ? 8 : 4);
        portrait.Children.Add(
            new SceneObject("Frame")
            {
                Transform = { Size = new(2 * (radius + Frame)) },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.Night.WithAlpha(191),
                        Radius = Corners.Pill,
                        TakesRays = false,
                    },
                },
            }
        );
        // The disc was added after the picture and would cover it, so it is moved to the back.
        portrait.Find("Frame")!.SiblingIndex = 0;
        return portrait;
    }

    static SceneObject Name(int seat, float x, float fromTop, float width, TypeStyle type)
    {
        var name = NameOf(seat, width, type);
        name.Transform.AnchoredPosition = At(x, fromTop);
        return name;
    }

    /// <summary>
    /// After a loss the size tells whose score it is: ShowRanked passes 52 for the others, which
    /// turns them pale, and 92 for the player, which stays ivory.
    /// </summary>
    SceneObject Score(string score, float x, float fromTop, float size) =>
        Number(
            score,
            At(x, fromTop),
            size,
            ending == Ending.Lost && size < 60 ? Theme.Mist
                : isBright ? Theme.BrassLight
                : Theme.Ivory
        );

    static SceneObject Rank(int place, float x, float fromTop, bool isMine)
    {
        var number = new TypeStyle(isMine ? 40 : 32, Bold: true).Label(
            isMine ? Theme.BrassLight : Theme.Ivory,
            place.ToString(CultureInfo.InvariantCulture)
        );
        var label = new Words("Number", number);
        label.Transform.Fill();
        return new Artwork("Endings/place", isMine ? 84 : 66) { Transform = { AnchoredPosition = At(x, fromTop) }, Children = { label } };
    }

    static Vector2 At(float x, float fromTop) => new(x * TableLayout.AfterReading, -fromTop);

    /// <summary>
    /// Anything but a JObject becomes an empty one, so the callers always have an object to hand
    /// on.
    /// </summary>
    static JObject PlayerAt(int seat) => GameStore.GetPlayer(seat) as JObject ?? [];
}
