using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.BalootProjectsPopup>("Prefabs/Popups/Games/Baloot/BalootSecondHand")]
[assembly: Template<Quorzel.BalootProjectsPopup>("Prefabs/Popups/Games/Tito/TitoSecondHand")]

namespace Quorzel;

/// <summary>Lets the player declare projects, which go with the first card. It leaves the trick free to be seen.</summary>
sealed class BalootProjectsPopup : Component, ITemplate
{
    const int MostDeclared = 2;
    const float Height = 108,
        AboveHand = 8;

    /// <summary>It leaves the names at both sides of a short table free.</summary>
    static float NoteWidth => TablePopup.IsTight && !TableLayout.Current.IsWide ? 470 : 680;

    readonly List<SceneObject> buttons = [];

    JObject projects = [];

    static string[] Kinds =>
        GameStore.Read("buying_hash.sheryeh").ToText() switch
        {
            "sun" => ["sira", "50", "100", "400"],
            "tito" => ["sira", "50", "100", "400", "500", "600"],
            _ => ["sira", "50", "100"],
        };

    /// <summary>Higher than a hint, it keeps clear of the hand all the same.</summary>
    static Vector2 Place
    {
        get
        {
            var table = TableLayout.Current;
            return table.Hint with { Y = MathF.Max(table.Hint.Y, table.Hand.Top + AboveHand + Height / 2) };
        }
    }

    public static SceneObject Build() =>
        new Row("BalootSecondHand", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Transform = { AnchoredPosition = Place, Size = new(0, Height) },
            Components =
            {
                new ContentFitter { Width = Fit.Preferred },
                new BalootProjectsPopup(),
            },
            Children = { BuildNote() },
        };

    /// <summary>Lies above the buttons until the player has played a first card.</summary>
    static SceneObject BuildNote()
    {
        var note = PlayCardHint.Paper("baloot.hint.projects", NoteWidth);
        note.Components.Add(new LayoutElement { IgnoresLayout = true });
        note.Components.Add(new FirstTimeNote { saveKey = "BalootProjectsHint", reading = 2 });
        note.Transform.AnchorMin = note.Transform.AnchorMax = new(0.5f, 1);
        note.Transform.Pivot = new(0.5f, 0);
        note.Transform.AnchoredPosition = new(0, Theme.Space.BetweenTargets);
        return note;
    }

    protected override void WhenEnabled()
    {
        CleanProjects();
        // A first card that came back was declared with these.
        var declared = ((Baloot)GameStore.gameModule!).projects;
        projects = new(Kinds.Select(kind => new JProperty(kind, declared[kind] ?? 0)));
        foreach (var kind in Kinds)
        {
            var button = new GenericButton(kind)
            {
                Surface = Theme.Buttons.SolidGrey,
                Type = Theme.ButtonM,
                Term = "baloot." + kind,
                Height = Height,
                Padding = new(28, 0),
            };
            button.Children.Add(new Words("Number", Theme.ButtonM, Theme.BrassLight));
            button.Clicked.AddListener(() => IncrementProject(kind, button));
            Object.Children.Add(button);
            buttons.Add(button);
            Show(kind, button);
        }
    }

    void CleanProjects()
    {
        buttons.ForEach(static button => button.DestroyNow());
        buttons.Clear();
    }

    /// <summary>Counts on, and begins at 0 again after the last that may be declared.</summary>
    void IncrementProject(string kind, GenericButton button)
    {
        var count = ((int)projects[kind]! + 1) % (kind == "400" ? 2 : 3);
        projects[kind] = count;
        if (projects.Values().Sum(number => (int)number) > MostDeclared)
            projects[kind] = 0;
        Show(kind, button);
        GameStore.gameModule!.SetProjects(projects);
    }

    void Show(string kind, GenericButton button)
    {
        var number = (int)projects[kind]!;
        button.Surface = number > 0 ? Theme.Buttons.Green : Theme.Buttons.SolidGrey;
        button.Object.Find("Number")!.Get<Label>()!.Text = projects[kind].ToText();
    }
}
