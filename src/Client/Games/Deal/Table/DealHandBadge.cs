using Quorzel.Interface;

namespace Quorzel;

/// <summary>At a seat: how many moves whoever has the turn has made, and what hinders somebody in his next one.</summary>
sealed class DealHandBadge : StateWidget
{
    const float Height = 52, IconSize = 40;

    protected override string[] events { get; } =
        ["change:gs", "change:gs:state", "change:gs:num_turns", "change:gs:max_turns", "change:gs:hs:player_turn", "change:gs:skip_turn", "change:gs:skip_new_cards"];

    /// <summary>The screen seat.</summary>
    public required int index { get; init; }

    public required SceneObject badge { get; init; }
    public required RoundedImage handInfoImage { get; init; }
    public required Image icon { get; init; }
    public required Label text { get; init; }

    int RealIndex => GameStore.Exists("num_players") ? GameStore.MapIndexToRealIndex(index) : -1;

    /// <summary>The player knows his own moves from his button.</summary>
    bool IsMe => index == 0 && GameStore.IAmPlaying();

    public static SceneObject Build(int screenSeat)
    {
        var (face, icon, text) = (new RoundedImage { Radius = Corners.Pill, OutlineColor = Theme.Night, OutlineWidth = 4, TakesRays = false }, new Image { KeepsProportions = true, TakesRays = false }, Theme.ButtonS.Label(Theme.Ivory));
        text.Wraps = false;
        var badge = new SceneObject("Badge")
        {
            ActiveSelf = false,
            Transform = { Size = new(0, Height) },
            Components =
            {
                face,
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(14, 4), Spacing = 8 },
                new ReadingOrder(),
                new ContentFitter { Width = Fit.Preferred },
            },
            Children =
            {
                new SceneObject("Icon") { Components = { icon, new LayoutElement { MinWidth = IconSize, MinHeight = IconSize } } },
                new SceneObject("Text") { Components = { text } },
            },
        };
        return new SceneObject("HandInfo") { Components = { new DealHandBadge { index = screenSeat, badge = badge, handInfoImage = face, icon = icon, text = text } }, Children = { badge } };
    }

    public override void Change()
    {
        var seat = RealIndex;
        badge.SetActive(false);
        if (seat < 0 || !GameStore.InState("in_hand"))
            return;
        var inJail = (int)GameStore.ReadFromArray($"skip_turn.{seat}", 0)!;
        var (most, getsNoCards) = (DealHand.GetMaxTurns(seat), (bool)GameStore.ReadFromArray($"skip_new_cards.{seat}", false)!);
        if (inJail > 0)
            Show("jail", I18n.TFixer("deal.in_jail") + $" {inJail}/2", ZevizOvevDesignConsts.GRAY);
        else if (most == 0)
            Show("skip_turn", I18n.TFixer("deal.card.skip_turn"), ZevizOvevDesignConsts.RED);
        else if (most == 1 || getsNoCards)
            Show(most == 1 ? "only_one_move" : "skip_new_cards", I18n.TFixer(most == 1 ? "deal.card.only_one_move" : "deal.card.skip_new_cards"), HasTurn(seat) ? ZevizOvevDesignConsts.GREEN : Theme.Reef);
        else if (HasTurn(seat) && !IsMe)
            Show("", $"{Math.Min(DealHand.GetNumberTurns(seat), most)}/{most}", ZevizOvevDesignConsts.GREEN);
    }

    /// <summary>Whoever else has to answer meanwhile.</summary>
    static bool HasTurn(int seat) => (int)(GameStore.InActionState() ? GameStore.Read("in_action.original_turn", -1) : GameStore.Read("hs.player_turn", -1)) == seat;

    /// <param name="card">The one that does it; empty for none.</param>
    void Show(string card, string words, SkiaSharp.SKColor color)
    {
        badge.SetActive(true);
        handInfoImage.Color = color;
        text.Text = RunTimeTextFixer.Fix(words);
        icon.Object.SetActive(card != "");
        if (card != "")
            icon.Sprite = Resources.Load<Sprite>("Sprites/Deal/badge-" + card);
        Layouts.Mark(badge.Transform);
    }
}
