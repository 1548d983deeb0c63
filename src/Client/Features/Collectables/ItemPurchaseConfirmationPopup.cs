/*
 * Builds a popup with a title, a message and a button that bears the price, and runs the caller's
 * action when that button is pressed. Build sets no texts, so Render has to be called before the
 * popup says anything.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.Collectables.ItemPurchaseConfirmationPopup>("Prefabs/Popups/Collectables/ConfirmItemPurchasePopup")]

namespace Quorzel.Collectables;

/// <summary>Asks before tokens are spent on a loot box.</summary>
public sealed class ItemPurchaseConfirmationPopup : Component, ITemplate
{
    public required Label Title { get; init; }
    public required Label Message { get; init; }
    public required QuorzelGenericButton ConfirmBtn { get; init; }

    public static SceneObject Build()
    {
        var (title, message) = (Theme.Headline1.Label(Theme.BrassLight), Theme.Body1.Label(Theme.Ivory));
        var confirm = new GenericButton("Confirm")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.Headline2,
            Icon = "coin",
            IconColor = Theme.BrassLight,
        };
        return new PopupPanel("ConfirmItemPurchase", "packs")
        {
            Components =
            {
                new ItemPurchaseConfirmationPopup
                {
                    // These are the same objects that are placed among the children below, so what
                    // Render changes here is what the player sees.
                    Title = title,
                    Message = message,
                    ConfirmBtn = confirm.Component,
                },
            },
            Children =
            {
                new SceneObject("Header") { Components = { title } },
                new SceneObject("Message") { Components = { message } },
                confirm,
            },
        };
    }

    /// <param name="title">A term, like the message.</param>
    public void Render(string title, string message, string tokensAmount, Action? onConfirmed)
    {
        Title.Text = I18n.T(title);
        Message.Text = I18n.T(message);
        // Shown as it is given, whereas the title and the message are looked up as terms. The coin
        // beside it comes from Build.
        ConfirmBtn.SetText(tokensAmount);
        // Without an action the press is simply ignored here.
        ConfirmBtn.OnClick(() => onConfirmed?.Invoke());
    }
}
