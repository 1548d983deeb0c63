using Quorzel.Interface;

namespace Quorzel;

/// <summary>What the hand was bought for, and by whom; before that, how far the buying has come.</summary>
sealed class BalootContract : StateWidget
{
    const float SuitSize = 64;

    protected override string[] events { get; } = ["change:gs", "change:gs:buying_hash", "change:gs:state"];

    public required Label contract { get; init; }
    public required LoginTextUI buyer { get; init; }
    public required ContractMark suit { get; init; }

    public static SceneObject Build()
    {
        var (contract, buyer) = (Theme.Title3.Label(Theme.BrassLight), new PlayerName(Theme.Body2, "Buyer"));
        contract.Wraps = false;
        buyer.Component.smallestSize = Theme.Caption2.Size;
        (contract.LargestSize, contract.SmallestSize) = (Theme.Title3.Size, Theme.Caption2.Size);
        var suit = new ContractMark(SuitSize);
        return new ContractPanel(
            "Contract",
            new BalootContract
            {
                contract = contract,
                buyer = buyer.Component,
                suit = suit,
            }
        )
        {
            Children =
            {
                suit,
                // Wide tables have a narrow corner.
                TableLayout.Current.IsWide
                    ? new Column("Lines", alignment: Alignment.MiddleCenter) { Children = { new Words("Name", contract), buyer } }
                    : new Row("Lines", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
                    {
                        Children = { new Words("Name", contract), buyer },
                    },
            },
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
            buyer.SetUser(GameStore.GetPlayer(known)?["login"].ToText() ?? "");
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
