namespace Quorzel.Chat;

/// <summary>An entry of the list of conversations, which shows the highest key first.</summary>
public interface ISocialViewListItem
{
    /// <param name="lastMessageTimestamp">When the last message of the entry's channel came, in Unix seconds.</param>
    long GetSortingOrder(long? lastMessageTimestamp = null);
}
