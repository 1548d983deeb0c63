using Quorzel.Collectables.Helpers;
using Quorzel.Helpers;
using Quorzel.Interface;
using InfoPopupType = Quorzel.Collectables.Helpers.CollectablesPopupsHelper.InfoPopupType;

namespace Quorzel.Collectables;

/// <summary>The heading of a part of the collectables' screens: what it is, how long it lasts, and a button that explains it.</summary>
sealed class CollectablesSectionHeader : KitObject
{
    const float Line = 88,
        ButtonSize = 72;
    const double UntilNext = 2;

    readonly LocalizedText title = new(),
        subtitle = new();
    readonly SceneObject titleLine,
        subtitleLine,
        timerSection;
    readonly CountDownTimer timerText;
    readonly GenericButton tooltipBtn = new("Help")
    {
        Surface = Theme.Row,
        Icon = "info",
        IconSize = Theme.IconSize.Small,
        Padding = default,
        Width = ButtonSize,
        Height = ButtonSize,
        Radius = Corners.Pill,
    };

    public CollectablesSectionHeader(string name)
        : base(name)
    {
        var time = Theme.Body2_Bold.Label(Theme.Ivory);
        timerText = new() { endsAtText = time, timerSettings = { showNumOfDays = true } };
        titleLine = new Words("Title", Theme.Title1, Theme.BrassLight, wraps: true) { Component = title };
        subtitleLine = new Words("Subtitle", Theme.Body2, Theme.Mist, wraps: true)
        {
            Object = { ActiveSelf = false },
            Component = subtitle,
        };
        timerSection = new Row("Time", 12, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Children =
            {
                new Icon("timer", Theme.Brass, Theme.IconSize.Small),
                new Words("Left", time) { Components = { timerText } },
            },
        };
        Components.Add(new VerticalGroup { ExpandsWidth = true });
        Children.Add(
            new Row("Line", Theme.Space.BetweenTargets)
            {
                Components = { new LayoutElement { Height = Line } },
                Children =
                {
                    titleLine,
                    new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                    timerSection,
                    tooltipBtn,
                },
            }
        );
        Children.Add(new Row("Below") { Children = { subtitleLine } });
    }

    /// <param name="titleText">A term, like the subtitle. None leaves it out.</param>
    /// <param name="timeLeftInSeconds">-1 for what has no end.</param>
    public void Init(string? titleText, string? subtitleText, InfoPopupType type, float timeLeftInSeconds)
    {
        Object.SetActive(true);
        Say(title, titleLine, titleText);
        Say(subtitle, subtitleLine, subtitleText);
        timerSection.SetActive(timeLeftInSeconds != -1);
        if (timeLeftInSeconds != -1)
            RenderTimer(timeLeftInSeconds);
        var now = (float)Time.SinceStart;
        tooltipBtn.Component.OnClick(() =>
            Explain(type, timeLeftInSeconds == -1 ? -1 : CollectablesHelper.CalculateTimeLeftInSeconds(timeLeftInSeconds, now))
        );
    }

    /// <param name="timeLeftInSeconds">-1 for what has no end.</param>
    public static void Explain(InfoPopupType type, float timeLeftInSeconds = -1)
    {
        if (type is InfoPopupType.Pool or InfoPopupType.PermanentItems)
            CollectablePages.Open(
                type == InfoPopupType.Pool ? "collectables.pool_section_tooltip_url" : "collectables.permanent_items_tooltip_url"
            );
        else
            CollectablesPopupsHelper.ShowInfoPopup(timeLeftInSeconds, type);
    }

    public void Init(ItemCollectionSeason? itemCollectionSeason)
    {
        if (itemCollectionSeason is { } season)
            Init(season.name, "collectables.seasonal_section_subtitle", InfoPopupType.Seasonal, season.remaining_time_in_seconds ?? -1);
    }

    public void RenderTimer(float timeLeftInSeconds) =>
        timerText.StartTimer(
            timeLeftInSeconds,
            (float)Time.SinceStart,
            timeLeftInSeconds < 1 ? null : () => timerText.CallLater(AskForNext, UntilNext)
        );

    /// <summary>The screen is drawn anew when it hears of a change.</summary>
    static void AskForNext() => UniduxWrapper.Dispatch(CollectablesReducer.ActionCreator.UpdatePermanentStoreCollections(null));

    static void Say(LocalizedText text, SceneObject line, string? term)
    {
        line.SetActive(!string.IsNullOrEmpty(term));
        if (!string.IsNullOrEmpty(term))
            text.Term = term;
    }
}
