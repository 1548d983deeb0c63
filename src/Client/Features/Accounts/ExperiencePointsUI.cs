using System.Globalization;
using Quorzel.Interface;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>The player's level, and how far it is to the next.</summary>
sealed class ExperiencePointsUI : Component
{
    public required LocalizedText currentLevel { get; init; }
    public required Label currentExp { get; init; }
    public required LocalizedText experiencePointsCounter { get; init; }
    public required ProgressBar experienceBar { get; init; }

    public static SceneObject Build()
    {
        var (level, points, missing, bar) = (
            new LocalizedText { Term = "settings.level" },
            Theme.Body2.Label(Theme.Ivory),
            new LocalizedText { Term = "settings.experience_points_bar" },
            new ProgressBar("Experience")
        );
        points.Wraps = false;
        return new Column("ExperiencePoints", Theme.Space.BetweenTargets)
        {
            Padding = new(Theme.Space.Inside, Theme.Space.BetweenBlocks),
            ExpandsWidth = true,
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new ExperiencePointsUI
                {
                    currentLevel = level,
                    currentExp = points,
                    experiencePointsCounter = missing,
                    experienceBar = bar,
                },
            },
            Children =
            {
                new Row("Texts", Theme.Space.Step)
                {
                    Children =
                    {
                        new Words("Level", Theme.Title3.Label(Theme.BrassLight, alignment: TextAlignment.MiddleLeft), atStart: true)
                        {
                            Component = level,
                            Grows = true,
                        },
                        new Icon("star", Theme.Brass, Theme.IconSize.Small),
                        new Words("Points", points),
                    },
                },
                bar,
                new("Counter") { Components = { Theme.Caption1.Label(Theme.Mist), missing } },
            },
        };
    }

    protected override void WhenEnabled() => SettingsReducer.On(this, _ => UpdateExperiencePoints());

    void UpdateExperiencePoints()
    {
        if (SignedIn.User is not { } user)
            return;
        var progress = LevelProgress.Of(user.level, user.total_exp_points);
        currentExp.Text = StringHelpers.NumberFormat(user.total_exp_points);
        currentLevel.SetParameter("LEVEL", user.level.ToString(CultureInfo.InvariantCulture));
        // Above the last level there is nothing to reach.
        var (have, needed) = progress.Needed is { } end ? (progress.Points, end) : (1, 1);
        experienceBar.Component.SetFill(have, needed, showText: false);
        experiencePointsCounter.Object.SetActive(progress.Needed != null);
        var missing = progress.Needed - progress.Points ?? 0;
        experiencePointsCounter.SetParameter("XP", StringHelpers.NumberFormat(missing));
        experiencePointsCounter.SetParameter("LEVEL", (user.level + 1).ToString(CultureInfo.InvariantCulture));
        experiencePointsCounter.Count = missing;
    }
}
