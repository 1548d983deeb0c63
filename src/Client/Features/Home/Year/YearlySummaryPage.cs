using System.Globalization;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.YearlySummaryLink>]

namespace Quorzel;

/// <summary>The player's year in three pages. Each reveals itself the first time that it is seen, one step after another.</summary>
public sealed partial class YearlySummaryPage : QuorzelSliderPage
{
    internal const string Id = "summary_page";

    const double PopTime = 0.5,
        CountTime = 1,
        Opening = 1.1,
        BetweenSteps = 0.75;
    const int HighestSound = 5;

    /// <summary>One thing that comes up with a sound, and the numbers in it.</summary>
    sealed record Reveal(SceneObject Part, params (Label Label, float To, Func<float, string> Write)[] Numbers);

    public required AvatarNewUI avatar { get; init; }
    public required LoginTextUI login { get; init; }
    IReadOnlyList<Reveal> Steps { get; init; } = [];

    /// <summary>Comes once there is a whole page to share.</summary>
    SceneObject? shareButton;

    public bool animationDone { get; private set; }

    bool isRevealing;

    public override void OnPageFocus()
    {
        shareButton.OrNull()?.SetActive(animationDone);
        if (animationDone || isRevealing)
            return;
        isRevealing = true;
        StartRoutine(Show());
    }

    protected override void WhenStarted()
    {
        if (SignedIn.User is not { } user)
            return;
        avatar.SetUser(user, false, true);
        login.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
    }

    /// <summary>Nobody turns the page before it is all there.</summary>
    IEnumerator<Wait> Show()
    {
        parentSlider!.scroll!.Enabled = false;
        Pop(avatar.Object);
        Play("step_1");
        yield return Wait.Seconds(Opening);
        for (var i = 0; i < Steps.Count; i++)
        {
            Pop(Steps[i].Part);
            Play($"step_{Math.Min(i + 1, HighestSound)}");
            foreach (var (label, to, write) in Steps[i].Numbers)
                Count(label, to, write);
            yield return Wait.Seconds(BetweenSteps);
        }
        Play("win");
        shareButton!.SetActive(true);
        Pop(shareButton);
        yield return Wait.Seconds(PopTime);
        parentSlider.scroll.Enabled = animationDone = true;
    }

    static void Pop(SceneObject part)
    {
        part.Transform.LocalScale = default;
        part.GetOrAdd<TransparencyGroup>().Alpha = 1;
        part.Transform.ScaleTo(1, PopTime).Ease(Ease.OutBack);
    }

    static void Count(Label label, float to, Func<float, string> write)
    {
        var counted = 0f;
        Tweens.To(label, _ => counted, (item, value) => item.Text = write(MathF.Round(counted = value)), to, CountTime).Ease(Ease.Linear);
    }

    static void Play(string sound) => SoundManager.PlaySound("Year/" + sound);

    static string Percent(float number) => number.ToString("0", CultureInfo.InvariantCulture) + "%";
}

abstract class YearlySummaryLink : IAtLoad
{
    public static void AtLoad() => Routes.Answer(YearlySummaryPage.Id, (_, _) =>
        {
            if (UniduxWrapper.State.GetState<SettingsState>().summary_page is null)
                return;
            Analytics.Log("show year summary");
            Analytics.SendEvent("show_year_summary");
            PopupsScheduler.Show(
                new BasePopup(YearlySummaryPage.Id)
                {
                    TemplatePath = "SummaryPage2020",
                    OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
                }
            );
        });
}
