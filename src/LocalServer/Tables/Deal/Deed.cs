using Quorzel.LocalServer.Tables.Cards;

namespace Quorzel.LocalServer.Tables.Deal;

/// <summary>What an action card has set going, until everybody has answered.</summary>
/// <param name="name">Of the card.</param>
/// <param name="by">Who played it, and has the turn again afterwards.</param>
sealed class Deed(string name, int card, int by)
{
    public string Name => name;

    /// <summary>The card's value; that of the copied one, if it was copied.</summary>
    public int Card => card;

    public int By => by;

    public bool IsCopy { get; init; }

    /// <summary>The step that is waited for, as clients know it.</summary>
    public string Asks { get; set; } = "";

    /// <summary>Whom it hits; -1 as long as that is open.</summary>
    public int Target { get; set; } = -1;

    /// <summary>The property that is to change hands, and what is given for it.</summary>
    public DealtCard? Property { get; set; }
    public DealtCard? Given { get; set; }
    public DealtCard[] Money { get; set; } = [];

    /// <summary>Of the set, or the one that the property is to have.</summary>
    public string? Color { get; set; }

    public int Amount { get; set; }

    /// <summary>The payment can hardly be refused.</summary>
    public bool IsForced { get; set; }

    /// <summary>Who is still to answer after the present one.</summary>
    public Queue<int> Others { get; } = [];

    /// <summary>The last stop card that was played, and by whom.</summary>
    public (int Card, int By)? Stop { get; set; }

    /// <summary>It will not happen unless somebody answers the last stop card.</summary>
    public bool IsStopped { get; set; }

    /// <summary>Whoever was to pay has turned it round.</summary>
    public bool IsReversed { get; set; }

    /// <summary>Only the bank has to pay.</summary>
    public bool SparesProperties { get; set; }

    /// <summary>The cards that its player looks at.</summary>
    public int[] Shown { get; set; } = [];

    public int Payer => IsReversed ? By : Target;

    public int Payee => IsReversed ? Target : By;
}
