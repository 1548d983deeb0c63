using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.EventRulesPopup>("Prefabs/Popups/Events/RulesPopup")]

namespace Quorzel;

static class EventPopupsHelper
{
    public const string Rules = "event_rules_popup";

    public sealed class RulesPopupParameters
    {
        public string MainSectionTitle { get; set; } = "";
        public string MainSectionBody { get; set; } = "";
    }

    public static void ShowRulesPopup(RulesPopupParameters rulesParams) =>
        PopupsScheduler.Show(
            new BasePopup<RulesPopupParameters>(Rules)
            {
                TemplatePath = "Prefabs/Popups/Events/RulesPopup",
                BackgroundColor = SKColors.Black.WithAlpha(200),
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUpChildContainer),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDownChildContainer),
                Parameters = rulesParams,
            }
        );
}

/// <summary>The rules of an event, as its maker has written them.</summary>
sealed class EventRulesPopup : PopupRenderer<EventPopupsHelper.RulesPopupParameters>, ITemplate
{
    public required Label Title { get; init; }
    public required Label Body { get; init; }

    public static SceneObject Build()
    {
        var popup = new EventRulesPopup { Title = Theme.Headline1.Label(Theme.BrassLight), Body = Theme.Body1.Label(Theme.Ivory) };
        return new PopupPanel("Rules", "rules")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Title") { Components = { popup.Title } },
                PopupPanel.Field("Body", new SceneObject("Text") { Components = { popup.Body } }),
            },
        };
    }

    public override void OnPopupLoaded(EventPopupsHelper.RulesPopupParameters parameters)
    {
        Title.Text = parameters.MainSectionTitle;
        Title.Object.SetActive(parameters.MainSectionTitle != "");
        RunTimeTextFixer.Fix(Body, parameters.MainSectionBody);
        Body.Object.Parent!.SetActive(parameters.MainSectionBody != "");
    }
}
