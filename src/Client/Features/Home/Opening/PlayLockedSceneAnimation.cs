using System.Globalization;
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.PlayLockedSceneAnimation>("Clubs/LockedClubsScenePopup")]
[assembly: Template<Quorzel.PlayLockedSceneAnimation>("Events/LockedEventsScenePopUp")]

namespace Quorzel;

/// <summary>Lies over a screen that is still locked, and says at which level it opens. The way on leads over the bar below.</summary>
public sealed class PlayLockedSceneAnimation : GenericPopupRenderer, ITemplate
{
    const float Small = 0.9f;

    public required TransparencyGroup containerCg { get; init; }
    public required Transform containerRectTransform { get; init; }
    public required Label unlocksAtText { get; init; }
    public required Label popupBody { get; init; }
    public required Label popupTitleText { get; init; }

    public static SceneObject Build()
    {
        var (title, at, body) = (Theme.Headline1.Label(Theme.BrassLight), Theme.Title1.Label(Theme.Ivory), Theme.Body1.Label(Theme.Mist));
        var panel = new PopupPanel("Locked", "lock");
        panel.Corner.ActiveSelf = false;
        var transparency = new TransparencyGroup { Alpha = 0 };
        panel.Components.Add(transparency);
        panel.Components.Add(
            new PlayLockedSceneAnimation
            {
                containerCg = transparency,
                containerRectTransform = panel.Transform,
                popupTitleText = title,
                unlocksAtText = at,
                popupBody = body,
            }
        );
        foreach (var label in new[] { title, at, body })
            panel.Children.Add(new SceneObject("Text") { Components = { label } });
        return panel;
    }

    public override void OnPopupDismissed() => OurSceneManager.GoToScene("Home");

    protected override void WhenStarted()
    {
        var isEvents = OurSceneManager.GetActiveScene().Contains("Events", StringComparison.Ordinal);
        var level = (isEvents ? FTUE.Helpers.EventsUnlockLevel() : FTUE.Helpers.ClubsUnlockLevel()).ToString(CultureInfo.InvariantCulture);
        popupTitleText.Text = I18n.T(isEvents ? "FTUE.locked_events_title" : "FTUE.Locked_clubs_title");
        unlocksAtText.Text = I18n.T("FTUE.Unlocks_at", "level", level);
        popupBody.Text = I18n.T(isEvents ? "FTUE.locked_events_message" : "FTUE.Locked_clubs_message", "level", level);
        foreach (var label in new[] { popupTitleText, unlocksAtText, popupBody })
            label.Wraps = false;
        NavBarController.Instance.OrNull()?.ApplyLightboxSortingLayer();
        containerRectTransform.LocalScale = new Vector3(Small);
        containerRectTransform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
        containerCg.FadeTo(1, 0.2).Ease(Ease.InOutSine);
    }

    protected override void WhenDestroyed()
    {
        if (!FTUE.Helpers.IsActiveSceneLocked())
            NavBarController.Instance.OrNull()?.RestoreOriginalSortingLayer();
    }
}
