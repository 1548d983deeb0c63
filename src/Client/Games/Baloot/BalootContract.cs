using Quorzel.Interface;

namespace Quorzel;

/// <summary>What the hand was bought for, and by whom; before that, how far the buying has come.</summary>
sealed class BalootContract : StateWidget
{
    const float SuitSize = 64,
        NameWidth = 190;

    protected override string[] events { get; } = ["change:gs", "change:gs:buying_hash", "change:gs:state"];

    public required Label contract { get; init; }
    public required Label buyer { get; init; }
    public required ContractMark suit { get; init; }

    public static SceneObject Build()
    {
        var (contract, buyer) = (Theme.Title3.Label(Theme.BrassLight), Theme.Body2.Label(Theme.Ivory));
        contract.Wraps = buyer.Wraps = false;
        (contract.LargestSize, contract.SmallestSize) = (Theme.Title3.Size, Theme.Caption2.Size);
        var suit = new ContractMark(SuitSize);
        return new ContractPanel(
            "Contract",
            new BalootContract
            {
                contract = contract,
                buyer = buyer,
                suit = suit,
            }
        )
        {
            Children = { suit, new Words("Name", contract), new Words("Buyer", buyer) },
        };
    }

    public override void Change()
    {
        var trump = GameStore.Read("buying_hash.hokm_suit").ToText();
        suit.Object.SetActive(trump != "");
        suit.Show(trump);
        var seat = Baloot.arrangementToSeat((int?)GameStore.Read("buying_hash.sheryeh_buyer"), dealer: null);
        buyer.Object.SetActive(seat is not null);
        if (seat is { } known)
            RunTimeTextFixer.FixShortened(buyer, RichText.Escape(GameStore.GetPlayer(known)?["login"].ToText() ?? ""), NameWidth);
        contract.Text = I18n.Ours(Text());
    }

    static string Text()
    {
        var stake = GameStore.Read("buying_hash.multiplier_amount").ToText() switch
        {
            "2" => " ×2",
            "3" => " ×3",
            "4" => " ×4",
            "qahwa" => " · " + Baloot.Word("qahwa"),
            _ => "",
        };
        return GameStore.Read("buying_hash.sheryeh").ToText() is { Length: > 0 } contract ? Baloot.Word(contract) + stake
            : GameStore.InState("before_hands") ? Baloot.Word("round_" + GameStore.Read("buying_hash.round", 1).ToText())
            : "–";
    }
}
