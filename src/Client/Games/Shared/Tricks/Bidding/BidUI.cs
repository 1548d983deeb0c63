/*
 * Shows the contract from one of two sources: the game module, if it has a fixed contract, or else
 * the bid and bidder in the hand's state. Change starts by hiding the placeholders, then picks the
 * case; Reset brings them back when there is nothing to show. SetSuit adds the trump in both
 * cases.
 */
namespace Quorzel;

/// <summary>The contract of the hand: the bid, whose it is, and the trump.</summary>
sealed partial class BidUI : StateWidget
{
    protected override string[] events { get; } =
    [
        "change:gs",
        "change:gs:players_info",
        "change:gs:hs:bidder",
        "change:gs:hs:bid",
        "change:gs:hs:tarneeb",
        "change:gs:hs:trump",
        "change:gs:hs:num_eaten",
    ];

    public required SceneObject bid { get; init; }
    public required SceneObject bidder { get; init; }
    public required Label progress { get; init; }
    public required ContractMark suit { get; init; }

    /// <summary>Holds the place of the first bid, or of the trump.</summary>
    public required SceneObject none { get; init; }

    /// <summary>What gives way to the bid where there is no room for both.</summary>
    public SceneObject? placeholder { get; init; }

    public required float nameWidth { get; init; }

    public override void Change()
    {
        none.SetActive(false);
        placeholder.OrNull()?.SetActive(false);
        // Set before the returns below, so progress shows even without a contract.
        progress.Text = GameStore.gameModule?.ContractProgress ?? "";
        progress.Object.SetActive(progress.Text != "");
        // Both must be empty strings, not null. A null FixedContract means that the contract comes
        // from the bidding further down.
        if (GameStore.gameModule is { FixedContract: "", TrumpSuit: "" })
        {
            Reset();
            return;
        }
        if (GameStore.gameModule is { FixedContract: { } contract })
        {
            Write(bid, contract);
            // Write has just activated the line, so an empty contract must be hidden afterwards.
            // That happens when there is a trump but no contract text.
            bid.SetActive(contract != "");
            bidder.SetActive(false);
            SetSuit();
            return;
        }
        var tricks = GameStore.Read("hs.bid").ToText();
        if (tricks is "" or "0")
        {
            Reset();
            return;
        }
        // -1 stands for no bidder yet; the bid is then left blank.
        var seat = (int)GameStore.Read("hs.bidder", -1);
        Write(bid, seat < 0 ? "" : tricks);
        if (seat >= 0)
        {
            bidder.SetActive(true);
            RunTimeTextFixer.FixShortened(
                bidder.Get<Label>()!,
                GameStore.GetPlayer(seat)?["login"].ToText() ?? "",
                nameWidth,
                Interface.Theme.Title3.Size,
                SmallestName
            );
        }
        SetSuit();
    }

    public void SetSuit()
    {
        var trump = GameStore.gameModule?.TrumpSuit ?? "";
        suit.Object.SetActive(trump != "");
        suit.Show(trump);
    }

    public void Reset()
    {
        none.SetActive(true);
        placeholder.OrNull()?.SetActive(!TableLayout.Current.IsWide);
        // Write activates what it writes to, so the lines are hidden after being emptied.
        Write(bid, "");
        Write(bidder, "");
        bid.SetActive(false);
        bidder.SetActive(false);
        suit.Object.SetActive(false);
    }

    static void Write(SceneObject line, string text)
    {
        line.SetActive(true);
        line.Get<Label>()!.Text = text;
    }
}
