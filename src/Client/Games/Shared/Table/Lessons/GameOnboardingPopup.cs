using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>A moving explanation. It can be closed once it has been seen to its end, or after a while.</summary>
abstract class GameOnboardingPopup : GenericPopupRenderer
{
    const double Patience = 3;

    MovingExplanation onboarding = null!;
    GenericButton continueButton = null!;
    bool isPressed;

    protected static SceneObject Build(GameOnboardingPopup popup, string name, string title, string text, MovingExplanation explanation)
    {
        popup.onboarding = explanation;
        popup.continueButton = new GenericButton("Continue")
        {
            Surface = Theme.Buttons.Green,
            Term = "continue",
            Interactable = false,
        };
        explanation.Finished += popup.Allow;
        var panel = new PopupPanel(name, "games")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header(title),
                PopupPanel.Field("Picture", explanation.Object),
                PopupPanel.Line("Text", text, Theme.Body1, Theme.Ivory),
                popup.continueButton,
            },
        };
        panel.Corner.ActiveSelf = false;
        return panel;
    }

    public virtual void Dismiss()
    {
        // A press on the button is a press anywhere, too.
        if (PopupsScheduler.GetPopupAround(Object) is { } popup)
            PopupsScheduler.Dismiss(popup.ID);
    }

    public override bool CanDismissPopup(bool fromBackButton) => continueButton.Interactable;

    protected override void WhenCreated() => CallLater(Allow, Patience);

    protected override void Step()
    {
        // Who held a card as it came up has yet to read it.
        isPressed |= continueButton.Interactable && Pointer.WentDown;
        if (isPressed && Pointer.WentUp)
            Dismiss();
    }

    void Allow() => continueButton.Interactable = true;
}
