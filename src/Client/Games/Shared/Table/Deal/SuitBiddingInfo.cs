namespace Quorzel;

/// <summary>The contract of the first seat, counted from the player's own, that has declared one.</summary>
sealed class SuitBiddingInfo : StateWidget
{
    protected override string[] events { get; } = PlayerHandInfo.Declarations;

    public required ContractMark suitImage { get; init; }

    /// <summary>For the templates of games, which place it.</summary>
    public static SceneObject Build(float size = 84)
    {
        var mark = new ContractMark(size);
        return new SceneObject("Contract")
        {
            Transform = { Size = new(size) },
            Components = { new SuitBiddingInfo { suitImage = mark } },
            Children = { mark },
        };
    }

    public override void Change()
    {
        var players = (int)GameStore.Read("num_players", 0);
        var suit = Enumerable
            .Range(GameStore.GetMyIndex(), players)
            .Select(seat => GameStore.gameModule?.PlayerHandInfo(seat % players))
            .FirstOrDefault(info => info?["hand_info"].ToText() is { Length: > 0 })
            ?["suit"].ToText()
            ?? "";
        suitImage.Object.SetActive(suit != "");
        suitImage.Show(suit);
    }
}
