namespace Quorzel.Models;

/// <summary>One item line of a reward bundle.</summary>
public class ItemDetails
{
    public int id;
    public int item_version;
    public MiniItem? mini_item;
    public int? amount;

    /// <summary>Not 0: the item may be sent on.</summary>
    public int? transferable;

    /// <summary>Days until the granted item expires.</summary>
    public float? expiry_period_days;

    /// <summary>Days that it lasts once used.</summary>
    public float? duration_days;

    internal ItemDetails WithAmount(int? newAmount)
    {
        var copy = (ItemDetails)MemberwiseClone();
        copy.amount = newAmount;
        return copy;
    }

    internal ItemDetails WithoutVersion()
    {
        var copy = (ItemDetails)MemberwiseClone();
        copy.item_version = 0;
        return copy;
    }
}
