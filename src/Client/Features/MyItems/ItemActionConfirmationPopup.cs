/*
 * Builds the panel that asks the player to confirm or cancel an action on items, and reports the
 * answer through a callback. Build makes the labels, the buttons and an empty holder for the rows;
 * InitPopup must follow, since it fills in the texts and rows and wires both buttons. A press of
 * either goes to OnButtonClicked, which passes on true or false and then dismisses the popup.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.MyItems.ItemActionConfirmationPopup>("MyItems/ItemActionConfirmationPopup")]

namespace Quorzel.MyItems;

/// <summary>Asks before something is done with the player's items.</summary>
sealed class ItemActionConfirmationPopup : Component, ITemplate
{
    const int BetweenPresses = 500;

    public enum ItemAction
    {
        Send,
        Activate,
        Discard,
    }

    public required Label Title { get; init; }
    public required Label Subtitle { get; init; }
    public required SceneObject MessageHolder { get; init; }
    public required GenericButton Confirm { get; init; }
    public required GenericButton Cancel { get; init; }

    public static SceneObject Build()
    {
        var popup = new ItemActionConfirmationPopup
        {
            Title = Theme.Headline1.Label(Theme.BrassLight),
            Subtitle = Theme.Body2.Label(Theme.Mist),
            MessageHolder = PopupPanel.Field("Items"),
            Confirm = new("Confirm") { Surface = Theme.Buttons.Green },
            Cancel = new("Cancel") { Term = "cancel" },
        };
        return new PopupPanel("ItemActionConfirmation", "bag")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Title") { Components = { popup.Title } },
                new SceneObject("Subtitle") { Components = { popup.Subtitle } },
                popup.MessageHolder,
                PopupPanel.Buttons(popup.Confirm, popup.Cancel),
            },
        };
    }

    /// <param name="itemAmounts">May be shorter than the names: the rest are single.</param>
    public void InitPopup(string[] itemsNames, int[] itemAmounts, ItemAction itemAction, Action<bool>? onConfirmed)
    {
        // Send and Activate have terms of their own; Discard, and any other value, takes the terms
        // for discarding changes. Send, for one, gives the title
        // my_items.item_actions.send_items_title.
        var (action, answer) = itemAction switch
        {
            ItemAction.Send => ("send_items", "my_items.actions.send"),
            ItemAction.Activate => ("activate_items", "my_items.actions.activate"),
            _ => ("discard_changes", "user_profile.discard_changes"),
        };
        Confirm.Term = answer;
        Title.Text = I18n.T($"my_items.item_actions.{action}_title");
        Subtitle.Text = I18n.T($"my_items.item_actions.{action}_subtitle");
        // Rows are added to what the holder already has, so one popup takes one InitPopup. Names A
        // and B with the single amount 3 give "A x3" and a bare B, whose missing amount reads as
        // 0.
        for (var i = 0; i < itemsNames.Length; i++)
            MessageHolder.Children.Add(Row(itemsNames[i], itemAmounts.ElementAtOrDefault(i)));
        EventsManager.ThrottleAction(Confirm.Button, () => OnButtonClicked(true, onConfirmed), BetweenPresses);
        EventsManager.ThrottleAction(Cancel.Button, () => OnButtonClicked(false, onConfirmed), BetweenPresses);
    }

    void OnButtonClicked(bool proceed, Action<bool>? onConfirmed)
    {
        // Looked up before the callback, which may itself open or close popups, so that the one
        // dismissed is the one around these buttons.
        var own = PopupsScheduler.GetPopupAround(Object)?.ID;
        onConfirmed?.Invoke(proceed);
        PopupsScheduler.Dismiss(own ?? "");
    }

    static SceneObject Row(string itemName, int amount)
    {
        var row = new Row("Item", Theme.Space.Inside, Alignment.MiddleCenter);
        row.Children.Add(new Words("Name", Theme.Title3.Label(Theme.Ivory, itemName)));
        if (amount > 1)
            row.Children.Add(
                new Words("Amount", Theme.Title3.Label(Theme.BrassLight, "x" + amount.ToString(CultureInfo.InvariantCulture)))
            );
        return row;
    }
}
