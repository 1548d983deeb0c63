namespace Quorzel.Games.Cards;

/// <summary>A card of the newer tables: what it shows, and which of the table's card objects it is.</summary>
public sealed class CardInfo
{
    /// <summary>deck · 54 + suit · 13 + rank, from a two as 0 to an ace as 12; suits as hearts, spades, diamonds, clubs. −1 lies face down.</summary>
    public int? val;

    /// <summary>The card keeps it from stack to stack.</summary>
    public int? id;

    public CardInfo() { }

    public CardInfo(int? val, int? id) => (this.val, this.id) = (val, id);

    public bool Equals(CardInfo? other) => other is not null && val == other.val && id == other.id;

    /// <summary>Compared with null on the right, a card without its value or its id is no card.</summary>
    public static bool operator ==(CardInfo? left, CardInfo? right)
    {
        if (ReferenceEquals(left, right))
            return true;
        if (left is null)
            return false;
        return right is null ? left.val is null || left.id is null : left.Equals(right);
    }

    public static bool operator !=(CardInfo? left, CardInfo? right) => !(left == right);

    /// <summary>Sets hold cards by reference.</summary>
    public override bool Equals(object? obj) => ReferenceEquals(this, obj);

    public override int GetHashCode() => HashCode.Combine(val, id);

    public string GetPrintValue() => $"[id: {id} val: {val}]";
}
