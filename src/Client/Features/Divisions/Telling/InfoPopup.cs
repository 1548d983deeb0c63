/*
 * Builds and runs the popup that explains divisions in four steps. Build makes one container per
 * entry of `steps`, hands the same objects to the component and to the panel, and puts the button
 * for further reading below them. When the component is enabled, it hides or shows that button
 * according to TutorialLink and starts Reveal, which brings in the rows one by one. Describe names
 * the same prefab path as the Template attribute, so the two must change together.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Divisions.InfoPopup>("Prefabs/Popups/Divisions/DivisionsInfo")]

namespace Quorzel.Divisions;

/// <summary>Explains divisions in four steps, one after the other.</summary>
sealed class InfoPopup : Component, ITemplate
{
    /// <summary>
    /// How far a row stands to the side before it slides in.
    /// </summary>
    const float Shift = 80,
        IconSize = 84;
    /// <summary>
    /// In seconds. Between runs from the start of one row to the start of the next, so with 0.9
    /// against a slide of 0.3 a row rests for 0.6 before its follower moves.
    /// </summary>
    const double Sliding = 0.3,
        Fading = 0.2,
        Between = 0.9;

    static readonly (string Icon, string Term)[] steps =
    [
        ("trophy", "divisions.info.play"),
        ("star", "divisions.info.points"),
        ("arrow-up", "divisions.info.levels"),
        ("timer", "divisions.info.season"),
    ];

    public required SceneObject[] Containers { get; init; }
    public required GenericButton showMore { get; init; }

    /// <summary>Where more is told; none where there is no such page.</summary>
    static string? TutorialLink =>
        SignedIn.Settings?.divisions_tutorial_link is { Length: > 0 } own
            ? own
            : UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.divisions_tutorial_link;

    public static SceneObject Build()
    {
        var popup = new InfoPopup
        {
            Containers = Array.ConvertAll(steps, step => Explain(step.Icon, step.Term)),
            showMore = new("ShowMore")
            {
                Surface = Theme.Buttons.Outline,
                Type = Theme.ButtonM,
                Term = "divisions.info.more",
                Height = Theme.ButtonHeight.Medium,
            },
        };
        var panel = new PopupPanel("DivisionsInfo", "info")
        {
            Components = { popup },
            Children = { PopupPanel.Header("divisions.info.title") },
        };
        foreach (var step in popup.Containers)
            panel.Children.Add(step);
        panel.Children.Add(popup.showMore);
        return panel;
    }

    public static BasePopup Describe() => new("divisions_info") { TemplatePath = "Prefabs/Popups/Divisions/DivisionsInfo" };

    protected override void WhenEnabled()
    {
        // The link may be null or empty when neither source has one. Hiding the button then is
        // what allows the `!` in the click handler, which reads the link anew on the click.
        showMore.Object.SetActive(!string.IsNullOrEmpty(TutorialLink));
        showMore.Component.OnClick(() => WebView.LoadUrl(TutorialLink!, ""));
        StartRoutine(Reveal());
    }

    static SceneObject Explain(string icon, string term) =>
        new("Step") { Components = { new LayoutElement { MinHeight = 152 } }, Children = { Row(icon, term) } };

    /// <summary>Slides within its step, which keeps the place.</summary>
    static SceneObject Row(string icon, string term)
    {
        var row = new Row("Row", Theme.Space.Inside)
        {
            Padding = new(Theme.Space.Inside, Theme.Space.BetweenTargets),
            Components =
            {
                Theme.Row.Image(Theme.Radius.Panel),
                new TransparencyGroup { Alpha = 0 },
            },
            Children =
            {
                new Icon(icon, Theme.Brass, IconSize),
                new Words("Text", Theme.Body1, Theme.Ivory, atStart: true, wraps: true)
                {
                    Term = term,
                    Components =
                    {
                        new LayoutElement { FlexibleWidth = 1, PreferredWidth = 0 },
                    },
                },
            },
        };
        // Stretched over its step, the row rests at a local X of 0, the value that Reveal slides
        // back to.
        row.Transform.Fill();
        return row;
    }

    IEnumerator<Wait> Reveal()
    {
        // Rows start at 0.3, 1.2, 2.1 and 3.0 seconds.
        yield return Wait.Seconds(0.3);
        for (var i = 0; i < Containers.Length; i++)
        {
            var row = Containers[i].Children[0];
            // Even rows come from the left (-80), odd ones from the right (+80). The row is moved,
            // not its container, so the height kept by the container stays put.
            row.Transform.LocalPosition += new System.Numerics.Vector3(i % 2 == 0 ? -Shift : Shift, 0, 0);
            row.Transform.LocalMoveXTo(0, Sliding).Ease(Ease.OutCubic);
            row.Get<TransparencyGroup>()!.FadeTo(1, Fading);
            yield return Wait.Seconds(Between);
        }
    }
}
