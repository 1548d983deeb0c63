/*
 * Shows, in a strip at the upper edge, how a game has changed the points in a division. Build
 * makes a button that carries this component, and Show fills it, has the panel slide it in, and
 * runs the number and the bar side by side. The strip leaves when the sequence ends or when it is
 * clicked, whichever comes first, and `isLeaving` keeps the second of these from asking again. A
 * click on a game with divisions also opens their lobby.
 */
using Quorzel.Home;
using Quorzel.Interface;

[assembly: Template<Quorzel.Divisions.TopNotchUI>("Prefabs/Divisions/DivisionsProgressNotch")]

namespace Quorzel.Divisions;

/// <summary>What a game has brought in its division: it slides down from the upper edge, and the points rise.</summary>
sealed class TopNotchUI : Component, ITemplate
{
    /// <summary>
    /// The name under which WhenDestroyed gives up the turn with PopupButler.
    /// </summary>
    internal const string Turn = "divisions_top_notch_popup";

    const float Width = 760;
    /// <summary>
    /// In seconds. The bar waits 0.5 and fills for 1.5, so it ends together with the count of 2;
    /// change one and the others have to follow.
    /// </summary>
    const double Counting = 2,
        BeforeFilling = 0.5,
        Filling = 1.5;

    /// <summary>On short screens it ends above the ribbon that says who has won.</summary>
    static float Height => UprightCanvas.Between(104, 140);

    static float IconSize => UprightCanvas.Between(88, 112);

    /// <summary>
    /// Set by the first call of Leave and not reset, so an instance serves for one showing.
    /// </summary>
    bool isLeaving;

    public required QuorzelGenericButton notchButton { get; init; }
    public required RoundedImage barFiller { get; init; }
    public required Image divIcon { get; init; }
    public required Image mulIcon { get; init; }
    public required Label points { get; init; }
    public required Label plusPoints { get; init; }

    public static SceneObject Build()
    {
        var button = new GenericButton("Notch")
        {
            Surface = new(SkiaSharp.SKColors.Transparent, Theme.Ivory),
            Height = Height,
            Width = Width,
            Padding = default,
        };
        var notch = new TopNotchUI
        {
            notchButton = button.Component,
            barFiller = new()
            {
                Gradient = new(Theme.BrassLight, Theme.Brass),
                Radius = Corners.Pill,
                FillAmount = 0,
                TakesRays = false,
            },
            divIcon = new() { KeepsProportions = true, TakesRays = false },
            mulIcon = new() { KeepsProportions = true, TakesRays = false },
            points = Theme.Title3.Label(Theme.Ivory),
            plusPoints = Theme.Title1.Label(Theme.Mint),
        };
        // Both stay on one line, however many digits they have.
        notch.points.Wraps = notch.plusPoints.Wraps = false;
        var fill = new SceneObject("Fill") { Components = { notch.barFiller } };
        fill.Transform.Fill(4);
        // The component sits on the button's own object, so the strip as a whole takes the click.
        button.Components.Add(notch);
        button.Children.Add(Picture("Level", notch.divIcon, IconSize));
        button.Children.Add(
            new Column("Progress", 12, Alignment.MiddleCenter)
            {
                ExpandsWidth = true,
                Grows = true,
                Children =
                {
                    new Words("Points", notch.points),
                    new SceneObject("Bar")
                    {
                        Components =
                        {
                            new RoundedImage
                            {
                                Color = Theme.Night,
                                Radius = Corners.Pill,
                                TakesRays = false,
                            },
                            new LayoutElement { PreferredHeight = 28 },
                            new ReadingSpace(),
                        },
                        Children = { fill },
                    },
                },
            }
        );
        button.Children.Add(new Words("Plus", notch.plusPoints));
        button.Children.Add(Picture("Multiplier", notch.mulIcon, 72));
        return button;
    }

    /// <param name="callback">Told once it has gone again.</param>
    public void Show(LevelingUp levelingUp, TopNotchToastPanel topNotchToastPanel, Action callback)
    {
        // Needs two entries in `points`, the old total and the new, and a maximum above zero to
        // divide by. With 30, 45 and 100 the bar goes from 0.3 to 0.45, the label from 30/100 to
        // 45/100, and the gain reads +15.
        var (before, after, most) = (levelingUp.points[0], levelingUp.points[1], levelingUp.max_level_points);
        // The cast comes before the division; whole numbers would give 30 / 100 = 0.
        barFiller.FillAmount = (float)before / most;
        plusPoints.Text = $"+{Math.Abs(after - before)}";
        Load(levelingUp.current_level_icon, divIcon);
        Load(levelingUp.multiplier_image, mulIcon);
        var game = StringHelpers.SnakeToCamel(levelingUp.game_module ?? "");
        notchButton.OnClick(() => ButtonListener(game, () => Leave(1)));
        topNotchToastPanel.ShowTopNotch();
        CountNumber(before, after, most);
        Tweens
            .Sequence()
            .Insert(BeforeFilling, barFiller.FillTo((float)after / most, Filling))
            .Insert(0.6, points.Transform.ShakeScale(1.2, 0.1f))
            .Interval(Counting - BeforeFilling - Filling)
            .OnComplete(() => Leave(3));

        // Reached from the click with 1 and from the end of the sequence with 3. Its `after` is
        // what HideTopNotch is given and hides the points of the same name in Show.
        void Leave(float after)
        {
            if (!isLeaving)
                topNotchToastPanel.HideTopNotch(after, callback);
            isLeaving = true;
        }
    }

    /// <summary>
    /// Tied to the destruction of the object and not to Leave, so the turn is held while the strip
    /// is still on its way out.
    /// </summary>
    protected override void WhenDestroyed() => PopupButler.UnServePopup(Turn);

    void CountNumber(int prevPointsValue, int newPointsValue, int maxPoints)
    {
        // Written at once, so the old total can be read before the count moves on; the same
        // formatter then serves the steps of the count.
        points.Text = Write(prevPointsValue);
        points.DOTextInt(prevPointsValue, newPointsValue, Counting, Write);

        string Write(int value) => $"{value}/{maxPoints}";
    }

    static void ButtonListener(string gameModule, Action leave)
    {
        // Logged before the check, so clicks on games without divisions are counted too. Those
        // clicks leave the strip in place.
        QuorzelHandlers.VarduneLog(
            new InterfaceEvent(
                new("divisions_notch_clicked", InterfaceEvent.ComponentType.divisions, new() { ["game_module"] = gameModule })
            )
        );
        if (!Helper.IsGameModuleHaveDivision(gameModule))
            return;
        leave();
        // The game is chosen before the lobby is opened.
        HomeHub.SetCurrentGame(gameModule);
        OurSceneManager.GoToScene("DivisionsLobby");
    }

    /// <summary>Without a picture there is none to hold a place for.</summary>
    static void Load(string? url, Image image)
    {
        // Set on both outcomes, so an image hidden for want of an address comes back when there is
        // one.
        image.Object.SetActive(!string.IsNullOrEmpty(url));
        ImageLoader.LoadSpriteToTarget(url, image);
    }

    static SceneObject Picture(string name, Image image, float size) => new Artwork(name, image, size);
}
