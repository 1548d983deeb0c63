namespace Quorzel.MyItems;

/// <summary>Asks before something is done with the player's items.</summary>
public sealed class ItemActionConfirmationPopup : Component
{
    public enum ItemAction { Send, Activate, Discard }

    /// <param name="itemAmounts">May be shorter than the names: the rest are single.</param>
    public void InitPopup(string[] itemsNames, int[] itemAmounts, ItemAction itemAction, Action<bool>? onConfirmed) => NotYet.Say("Asking before an item is used or sent");
}
