using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A word on each long run: whether it is clean, has a wild card, or is full. It goes when the meld goes.</summary>
sealed class BiribaOnTableScore : StateWidget
{
    const int AboveCards = 900;
    const float Height = 36;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:hs:stacks", "change:gs:ontable_scores", "change:gs:project_stacks"];

    /// <summary>Where the melds of each side lie.</summary>
    public required SceneObject[] nzoolStacks { get; init; }

    public static SceneObject Build(SceneObject[] nzoolStacks) =>
        new("MeldScores")
        {
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AboveCards,
                },
                new BiribaOnTableScore { nzoolStacks = nzoolStacks },
            },
        };

    public override void Change()
    {
        var words = (GameStore.Read("ontable_scores") as JObject ?? [])
            .Properties()
            .Select(static meld => (meld.Name, Term: TermOf(meld.Value.ElementAtOrDefault(1))))
            .Where(static meld => meld.Term is not null)
            .Concat(
                (GameStore.Read("project_stacks") as JObject ?? [])
                    .Properties()
                    .Select(static meld => (meld.Name["stack_".Length..], (string?)$"brazilian.project.{meld.Value}"))
            )
            .ToDictionary();
        foreach (var label in Object.Children.Where(label => !words.ContainsKey(label.Name)).ToArray())
            label.DestroyNow();
        foreach (var (name, term) in words)
        {
            if (Object.Find(name) == null)
                Object.Children.Add(Label(name));
            Object.Find(name)!.GetInChildren<LocalizedText>()!.Term = term!;
        }
    }

    /// <summary>All cards of a run have one suit, so a word may lie over its pictures.</summary>
    protected override void LateStep()
    {
        foreach (var label in Object.Children)
        {
            var meld = nzoolStacks.Select(side => side.Find("stack_" + label.Name)).FirstOrDefault(static found => found != null);
            label.Get<TransparencyGroup>()!.Alpha = meld == null ? 0 : 1;
            if (meld != null)
                label.Transform.Position = meld.Transform.ToWorld(new(0, -meld.Get<StackMarkerBounds>()!.GetExtentY(), 0));
        }
    }

    static string? TermOf(JToken? meld) =>
        (bool?)meld?["full"] == true ? "biriba.nzool.full"
        : (bool?)meld?["biriba"] != true ? null
        : (bool?)meld["clean"] == true ? "biriba.nzool.clean"
        : "biriba.nzool.dirty";

    static SceneObject Label(string name)
    {
        var text = Theme.Caption2.Label(Theme.Ink);
        text.Wraps = false;
        return new(name)
        {
            Transform = { Size = new(0, Height) },
            Components =
            {
                new TransparencyGroup(),
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(10, 0) },
                new ContentFitter { Width = Fit.Preferred },
            },
            Children = { new Words("Text", text) { Components = { new LocalizedText() } } },
        };
    }
}
