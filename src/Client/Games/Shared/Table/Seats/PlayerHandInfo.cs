using SkiaSharp;

namespace Quorzel;

/// <summary>What a seat has undertaken in this hand: its bid or contract, with the suit.</summary>
sealed class PlayerHandInfo : StateWidget
{
    /// <summary>Whatever may tell of a bid or contract.</summary>
    internal static readonly string[] Declarations =
    [
        "change:gs",
        "change:gs:hs:avoiding",
        "change:gs:hs:states",
        "change:gs:buying_hash",
        "change:gs:state",
        "change:gs:hs:bid",
        "change:gs:hs:bids",
        "change:gs:hs:bidder",
        "change:gs:hs:tarneeb",
        "change:gs:dealer",
        "change:gs:current_hand",
        "change:gs:hs:num_basras",
        "change:gs:concan_declarations",
        "change:gs:ronda",
        "change:gs:tringa",
        "change:gs:multiplier",
        "change:gs:biribaki_owner",
    ];

    protected override string[] events { get; } = Declarations;

    public required SceneObject infoText { get; init; }
    public required ContractMark suitImage { get; init; }

    SKColor? defaultColor;

    /// <summary>The screen seat.</summary>
    public int Index { get; set; }

    public override void Change()
    {
        if (!GameStore.Exists("num_players") || GameStore.MapIndexToRealIndex(Index) is not (>= 0 and var seat))
            return;
        var info = GameStore.gameModule?.PlayerHandInfo(seat);
        var text = info?["hand_info"].ToText() ?? "";
        var suit = info?["suit"].ToText() ?? "";
        if (text == "")
        {
            Clear();
            return;
        }
        var label = infoText.Get<Label>()!;
        (Object.Get<Image>()!.Color, label.Color) = GamesHelper.IsNewGameSystem()
            ? (defaultColor!.Value, Interface.Theme.BrassLight)
            : (DesignConsts.WHITE2, Interface.Theme.Ink);
        label.Text = RunTimeTextFixer.Fix(text);
        suitImage.Object.SetActive(suit != "");
        suitImage.Show(suit);
        Layouts.Mark(Transform);
    }

    protected override void WhenEnabled()
    {
        defaultColor ??= Object.Get<Image>()!.Color;
        Clear();
        base.WhenEnabled();
    }

    void Clear()
    {
        Object.Get<Image>()!.Color = DesignConsts.TRANSPARENT;
        suitImage.Object.SetActive(false);
        infoText.Get<Label>()!.Text = "";
    }
}
