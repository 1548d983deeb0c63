using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Collectables.Helpers.CollectablesPopupsHelper;

[assembly: Template<Quorzel.Collectables.InfoPopup>("Prefabs/Popups/Collectables/CollectablesInfoPopup")]

namespace Quorzel.Collectables;

/// <summary>Explains a part of the collectables, and says how long it lasts.</summary>
sealed class InfoPopup : PopupRenderer<CollectablesInfoPopupParameters>, ITemplate
{
    const int AbovePopups = 200;

    public required LocalizedText TitleText { get; init; }
    public required CountDownTimer TimerText { get; init; }
    public required SceneObject TimerSection { get; init; }
    public required GenericButton BlogButton { get; init; }
    public required GenericButton FeedbackButton { get; init; }

    public static SceneObject Build()
    {
        var (title, time) = (new LocalizedText(), Theme.Display3.Label(Theme.Ivory));
        var timer = new CountDownTimer { endsAtText = time, timerSettings = { showNumOfDays = true } };
        var section = PopupPanel.Field(
            "Time",
            PopupPanel.Line("Label", "collectables.tutorial.time_left", Theme.Body2, Theme.Mist),
            new SceneObject("Left") { Components = { time, timer } }
        );
        var blog = new GenericButton("Blog") { Surface = Theme.Buttons.Green, Term = "collectables.tutorial.learn_more" };
        var feedback = new GenericButton("Feedback") { Surface = Theme.Buttons.SolidGrey, Term = "collectables.tutorial.feedback" };
        return new PopupPanel("CollectablesInfo", "packs")
        {
            Components =
            {
                new InfoPopup
                {
                    TitleText = title,
                    TimerText = timer,
                    TimerSection = section,
                    BlogButton = blog,
                    FeedbackButton = feedback,
                },
            },
            Children =
            {
                new SceneObject("Header") { Components = { Theme.Headline1.Label(Theme.BrassLight), title } },
                PopupPanel.Line("About", "collectables.tutorial.about", Theme.Body1, Theme.Ivory),
                section,
                PopupPanel.Buttons(blog, feedback),
            },
        };
    }

    public override void OnPopupLoaded(CollectablesInfoPopupParameters parameters)
    {
        TitleText.Term = parameters.Type switch
        {
            InfoPopupType.Rewards => "collectables.tutorial.offer",
            InfoPopupType.ItemCollection => "collectables.tutorial.collection",
            InfoPopupType.Upgradable => "collectables.tutorial.upgrade",
            _ => "collectables.tutorial.season",
        };
        BlogButton.Component.OnClick(static () => CollectablePages.Open("collectables.tutorial.deeplink"));
        FeedbackButton.Component.OnClick(static () =>
            FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.CollectablesFeedback, "", Raise)
        );
        TimerSection.SetActive(parameters.Type != InfoPopupType.Upgradable);
        TimerText.StartTimer(parameters.TimeLeft, (float)Time.SinceStart, null);
    }

    /// <summary>The form is queued, and would lie below this popup.</summary>
    static void Raise(SceneObject form)
    {
        var canvas = form.GetOrAdd<Canvas>();
        (canvas.OverridesSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, SortingLayer.Lightbox, AbovePopups);
        form.GetOrAdd<RayTester>();
    }
}
