namespace Quorzel.Collectables;

/// <summary>Asks before tokens are spent on a loot box.</summary>
public sealed class ItemPurchaseConfirmationPopup : Component
{
    /// <param name="title">A term, like the message.</param>
    public void Render(string title, string message, string tokensAmount, Action? onConfirmed) => NotYet.Say("Asking before a loot box is unlocked");
}
