using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>
/// What every summary is made of: a veil over the table, and before it a body with the stage, the others, what features
/// tell, and the way on.
/// </summary>
sealed partial class EndingBody : Component
{
    readonly Image veil = new() { Color = SKColors.Black.WithAlpha(0) };
    readonly RoundedImage rim = new()
    {
        IsHollow = true,
        Radius = Theme.Radius.Popup,
        TakesRays = false,
    };
    readonly StageCloth cloth = new() { TakesRays = false };
    readonly SceneObject body = new("Main"),
        edge = Line(),
        stage = new("Stage"),
        buttons = new("Buttons");
    readonly Words title = new("Game", Theme.Headline2, Theme.Ivory, atStart: true, wraps: true);
    readonly GenericButton[] calls;
    readonly GenericButton home;
    readonly List<SummaryPanel> panels = [];

    SceneObject? content,
        others;
    Func<System.Numerics.Vector2, SceneObject>? makeOthers;
    EndingHeading? heading;
    Wreath? wreath;
    Label? explanation;
    string? reason;

    EndingBody(GenericButton home, GenericButton[] calls) =>
        (this.home, this.calls, backKey) = (home, calls, new() { Enabled = false, Close = LookAtTable });

    /// <summary>Lays it on a popup.</summary>
    /// <param name="home">Stands beside the call, or has all of its room.</param>
    /// <param name="calls">What the player is asked to do next; at most one of them is shown.</param>
    public static EndingBody LayOn(SceneObject popup, GenericButton home, params GenericButton[] calls)
    {
        var ending = new EndingBody(home, calls);
        var behind = new SceneObject("Veil")
        {
            Components =
            {
                ending.veil,
                new Button { Tints = ButtonFace.Tints, Clicked = { ending.PressBeside } },
            },
        };
        behind.Transform.Fill();
        popup.Transform.Fill();
        popup.Components.Add(ending);
        popup.Components.Add(ending.backKey);
        popup.Children.Add(behind);
        popup.Children.Add(ending.body);
        ending.panels.AddRange(Entries.Enter<SummaryPanel>(popup, ending.Arrange));
        ending.Fill();
        return ending;
    }

    /// <summary>Why the game has ended, or what comes next, in the player's language. It may be known only after a while.</summary>
    public string? Reason
    {
        get => reason;
        set
        {
            if (value == reason)
                return;
            reason = value;
            Explain();
            Arrange();
        }
    }

    /// <summary>The term of the heading. What comes next may put it in another light.</summary>
    public string Result
    {
        set => heading!.Term = value;
    }

    /// <summary>What the way out of the table is called, and its icon.</summary>
    public static (string Term, string Icon) WayBack =>
        OurSceneManager.LeadsHome ? ("sidepanel.home", "home") : ("ingame.popups.back", "arrow-left");

    public static GenericButton HomeButton() =>
        new Tile("Home", "home")
        {
            Surface = Theme.Buttons.Outline,
            IconColor = Theme.Ivory,
            IconSize = Theme.IconSize.Medium,
            Type = Theme.ButtonS,
            Spacing = 6,
            Term = "sidepanel.home",
        };

    public static GenericButton Call(string name, string term) =>
        new(name)
        {
            Surface = Theme.Buttons.Play,
            Radius = Theme.Radius.Panel,
            Type = Theme.Headline1,
            Term = term,
        };

    /// <summary>Shows how a game has ended, from the beginning.</summary>
    /// <param name="result">The term of the heading.</param>
    /// <param name="onStage">Counted from the middle of its upper edge. Winners have a wreath around it.</param>
    /// <param name="reason">See <see cref="Reason"/>.</param>
    /// <param name="makeOthers">Those who have not the stage, in the room that there is.</param>
    public void Show(
        Ending ending,
        string result,
        SceneObject onStage,
        string? reason = null,
        Func<System.Numerics.Vector2, SceneObject>? makeOthers = null
    )
    {
        stage.DestroyChildrenNow();
        heading?.Object.OrNull()?.DestroyNow();
        (content, this.makeOthers, this.reason) = (onStage, makeOthers, reason);
        var isHonoured = ending is Ending.Won or Ending.Watched;
        cloth.IsLit = ending != Ending.Lost;
        edge.Get<Image>()!.Color = rim.OutlineColor = isHonoured ? Theme.Brass : Theme.Line;
        rim.OutlineWidth = isHonoured ? 4 : Theme.Hairline;
        wreath = isHonoured ? new Wreath { Transform = { AnchoredPosition = new(0, -300) } } : null;
        if (wreath is not null)
            stage.Children.Add(wreath);
        stage.Children.Add(onStage);
        explanation = Theme.Body2.Label(Theme.Ivory);
        (explanation.Wraps, explanation.LargestSize, explanation.SmallestSize) = (false, Theme.Body2.Size, 26);
        stage.Children.Add(
            new Words("Reason", explanation) { Transform = { AnchoredPosition = new(0, isHonoured ? -92 : -204), Size = new(480, 48) } }
        );
        Explain();
        body.Children.Add(heading = new EndingHeading(ending, result));
        title.Term = GamesHelper.GetGameName(GameStore.GetGameModuleName(), fix: false);
        Arrange();
        PlayIn();
    }

    void Fill()
    {
        body.Components.Add(
            new RoundedImage
            {
                Color = Theme.Dusk,
                Radius = Theme.Radius.Popup,
                Shadow = Theme.Lifted,
            }
        );
        var frame = new SceneObject("Rim") { Components = { rim } };
        frame.Transform.Fill();
        SceneObject[] parts =
        [
            new("Cloth") { Components = { cloth } },
            edge,
            frame,
            stage,
            title,
            .. panels.Select(panel => panel.Place),
            buttons,
        ];
        foreach (var part in parts)
            body.Children.Add(part);
        foreach (var panel in panels)
            panel.Place.Get<VerticalGroup>()!.ExpandsHeight = true;
        buttons.Components.Add(new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsHeight = true });
        buttons.Components.Add(new ReadingOrder());
        foreach (var call in calls)
        {
            call.Object.Get<LayoutElement>()!.FlexibleWidth = 1;
            buttons.Children.Add(call);
        }
        buttons.Children.Add(home);
    }

    static SceneObject Line() => new("Edge") { Components = { new Image { TakesRays = false } } };

    void Explain()
    {
        if (explanation == null)
            return;
        explanation.Text = reason ?? "";
        explanation.Object.SetActive(reason is not null);
    }
}
