using Quorzel.Rules.Baloot;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Baloot;

/// <summary>
/// A card lies open, and in two rounds everybody may buy it. Sun ends the buying at once; hokm may still be gone over by
/// sun, and its buyer then confirms it or turns to sun himself. Afterwards the other side may raise the stake, and so on
/// in turn.
/// </summary>
/// <param name="first">The first to speak.</param>
/// <param name="mayDouble">Whether a side may raise the stake when the other plays without a trump.</param>
sealed class Buying(int first, Card turned, bool knowsTito, Func<int, bool> mayDouble)
{
    const int Seats = 4;
    const int Ace = 12;
    const string Sun = "sun",
        Hokm = "hokm",
        Tito = "tito",
        Ashkal = "ashkal",
        Confirm = "confirm_hokm",
        Pass = "bas",
        LastPass = "wala";

    static readonly string[] suits = ["hearts", "spades", "diamonds", "clubs"];

    /// <summary>How the stake is raised, and what it is then.</summary>
    static readonly (string Bid, string Stake)[] raises = [("double", "2"), ("three", "3"), ("four", "4"), ("qahwa", "qahwa")];

    readonly int opener = first;
    int raised;
    bool isConfirming;

    public int Turn { get; private set; } = first;

    public int Round { get; private set; } = 1;

    /// <summary>Null as long as nobody wants the card.</summary>
    public Purchase? Purchase { get; private set; }

    public int Buyer { get; private set; } = -1;

    /// <summary>Sun, but the partner gets the card.</summary>
    public bool IsAshkal { get; private set; }

    /// <summary>Who raised the stake to two or four.</summary>
    public int Initiator { get; private set; } = -1;

    public bool IsClosed { get; private set; }

    public string Stake => raised == 0 ? "" : raises[raised - 1].Stake;

    public int Multiplier => raised == raises.Length ? HandScore.Qahwa : raised + 1;

    /// <summary>Who has to make at least half: the last to raise the stake, if not the buyer.</summary>
    public int Judged => Stake is "2" or "4" ? Initiator : Buyer;

    public string LastBid { get; private set; } = "";

    public int LastBidder { get; private set; } = -1;

    /// <summary>How the last bid is heard.</summary>
    public string Sound =>
        "baloot_"
        + (
            LastBid == "" ? "round_1"
            : Array.Find(raises, raise => raise.Bid == LastBid).Stake is { } stake ? "double_" + stake
            : LastBid
        );

    /// <summary>Nobody has anything more to say.</summary>
    public bool IsOver => Turn < 0;

    public string KindOfPurchase =>
        Purchase?.Kind switch
        {
            Sheryeh.Sun => Sun,
            Sheryeh.Hokm => Hokm,
            Sheryeh.Tito => Tito,
            _ => "",
        };

    /// <summary>The hand is sold, and only the stake is still open.</summary>
    public bool IsRaising { get; private set; }

    /// <summary>What whoever is to speak may say; passing stands last.</summary>
    public IReadOnlyList<string> Bids
    {
        get
        {
            if (IsOver)
                return [];
            if (IsRaising)
                return [raises[raised].Bid, Pass];
            if (isConfirming)
                return [Confirm, Sun];
            var bids = new List<string>();
            if (Purchase is null && Round == 1)
                bids.Add(Hokm);
            if (Purchase is null && Round == 2)
                bids.AddRange(suits.Where((_, suit) => suit != (int)turned.Suit));
            bids.Add(Sun);
            if (knowsTito)
                bids.Add(Tito);
            if (Place >= 2 && turned.Rank != Ace)
                bids.Add(Ashkal);
            bids.Add(PassOfRound);
            return bids;
        }
    }

    string PassOfRound => Round == 1 ? Pass : LastPass;

    int Place => (Turn - opener + Seats) % Seats;

    public bool Bid(string bid, bool isClosed)
    {
        if (!Bids.Contains(bid))
            return false;
        (LastBid, LastBidder) = (bid, Turn);
        if (IsRaising)
            Raise(bid, isClosed);
        else
            Buy(bid);
        return true;
    }

    void Buy(string bid)
    {
        switch (bid)
        {
            case Confirm:
                Settle();
                return;
            case Sun or Ashkal or Tito:
                (Purchase, Buyer, IsAshkal) = (new(bid == Tito ? Sheryeh.Tito : Sheryeh.Sun), Turn, bid == Ashkal);
                Settle();
                return;
            case Pass or LastPass:
                break;
            default:
                (Purchase, Buyer) = (new(Sheryeh.Hokm, bid == Hokm ? turned.Suit : (Suit)Array.IndexOf(suits, bid)), Turn);
                break;
        }
        if (Place < Seats - 1)
            Turn = Next(Turn);
        else if (Buyer == Turn)
            Settle();
        else if (Buyer >= 0)
            (Turn, isConfirming) = (Buyer, true);
        else if (Round == 1)
            (Turn, Round) = (opener, 2);
        else
            Turn = -1;
    }

    /// <summary>The hand is sold; the others may raise the stake.</summary>
    void Settle()
    {
        IsRaising = Purchase!.Kind == Sheryeh.Hokm || mayDouble(1 - Buyer % 2);
        Turn = IsRaising ? Next(Buyer) : -1;
    }

    void Raise(string bid, bool isClosed)
    {
        if (bid == Pass)
        {
            // His partner may still double.
            Turn = raised == 0 && Turn == Next(Buyer) ? (Turn + 2) % Seats : -1;
            return;
        }
        raised++;
        IsClosed = isClosed && Purchase!.Kind == Sheryeh.Hokm && raised is 1 or 3;
        if (raised == 1)
            Initiator = Turn;
        Turn =
            raised == raises.Length || Purchase!.Kind != Sheryeh.Hokm ? -1
            : Turn == Buyer ? Initiator
            : Buyer;
    }

    static int Next(int seat) => (seat + 1) % Seats;
}
