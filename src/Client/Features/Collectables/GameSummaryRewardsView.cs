/*
 * Shows the loot box held under "loot_box" in GameStore as a tile of the end-of-game summary, and
 * brings up the drawer of slots when the tile is pressed. Build makes the tile and calls Render,
 * which keeps a snapshot in shown and has Draw choose the picture, the caption and what a press
 * does. The entrance motion waits for Begin: it starts there, or in a later Render that meets a
 * new box. While the panel is enabled, store events lead back to Render; disabling it stops the
 * motion and forgets the snapshot.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using SkiaSharp;

[assembly: Quorzel.Entry<Quorzel.Collectables.GameSummaryRewardsView>(order: 20)]

namespace Quorzel.Collectables;

/// <summary>The loot box that a game has brought, at its end. A press shows it among the others.</summary>
sealed class GameSummaryRewardsView : SummaryPanel
{
    const float PictureSize = 112,
        Grown = 1.5f,
        Beat = 1.1f;

    /// <summary>Arabic is broken here: a label would put the last words first.</summary>
    const int LineLength = 11;

    /// <summary>
    /// The caption's resting colour: Draw sets it at once, and the entrance motion ends on it.
    /// </summary>
    static readonly SKColor dim = new(209, 209, 212);
    static readonly string[] news = ["change:gs:loot_box", "change:gs"];

    readonly Image rewardImage =
            new()
            {
                KeepsProportions = true,
                TakesRays = false,
                Color = SKColors.Transparent,
            },
        shadeDim = new RoundedImage
        {
            Color = Theme.Night.WithAlpha(0),
            Radius = Theme.Radius.Panel,
            TakesRays = false,
        };
    readonly Label rewardText = Theme.Title3.Label(Theme.Ivory);
    GenericButton? tile;
    Sequence? motion;

    /// <summary>What is on display. After another look at the slots it is only repeated.</summary>
    JToken? shown;

    /// <summary>The drawer has presented the box.</summary>
    bool animated,
        hasBegun;

    public override string Key => "loot_box";

    public override bool IsTile => true;

    public override bool IsOffered => Details is not null;

    /// <summary>
    /// Null when the entry is missing or is no JSON object, and then the panel is not offered.
    /// </summary>
    static JToken? Details => (GameStore.Read("loot_box") as JObject)?["loot_box_details"];

    public override SceneObject Build()
    {
        rewardText.Wraps = true;
        tile = new("Reward")
        {
            Surface = Theme.Row,
            Radius = Theme.Radius.Panel,
            Padding = new(20, 12),
            Spacing = Theme.Space.BetweenTargets,
        };
        var shade = new SceneObject("Shade")
        {
            Components =
            {
                shadeDim,
                new LayoutElement { IgnoresLayout = true },
            },
        };
        shade.Transform.Fill();
        foreach (
            var part in (SceneObject[])
                [shade, new Artwork("Picture", rewardImage, PictureSize), new Words("Caption", rewardText) { Grows = true }]
        )
            tile.Children.Add(part);
        Render();
        return tile;
    }

    public override void Begin()
    {
        hasBegun = true;
        if (IsOffered)
            RenderLootBox();
    }

    protected override void WhenEnabled()
    {
        // A box that arrives from here on is drawn without its entrance until Begin is called.
        hasBegun = false;
        GameEventManager.On(this, news, () =>
        {
            // The whole entry is compared by content, so an event that changed nothing neither
            // redraws the tile nor restarts its motion.
            if (JToken.DeepEquals(shown, GameStore.Read("loot_box")))
                return;
            Refresh();
            Render();
        });
    }

    protected override void WhenDisabled()
    {
        // The pulse loops and would not end by itself. With shown cleared, the next Render takes
        // the box for a new one, and with animated cleared the next press may present it again.
        motion?.Kill();
        (shown, animated) = (null, false);
    }

    void Render()
    {
        if (!IsOffered || tile is null)
            return;
        // Must be worked out before shown is overwritten. Only the details count here: if
        // is_full_slots alone changes, the handler lets the event through, yet the box is still a
        // repeat and gets no second entrance.
        var isRepeated = JToken.DeepEquals(shown?["loot_box_details"], Details);
        shown = GameStore.Read("loot_box");
        Draw(isClaimed: isRepeated);
        if (!isRepeated && hasBegun)
            RenderLootBox();
    }

    void Draw(bool isClaimed)
    {
        var drawer = Json.Read<LootBoxDrawer>(Details)!;
        var hasExtra = drawer.SlotsWithExtra is not null;
        // With an extra box, the one to show is the first that is not usable; Find gives null if
        // there is none.
        var slot = hasExtra ? drawer.SlotsWithExtra!.Find(found => !found.Usable) : drawer.Slot;
        // With three usable slots and one unusable extra, slot is the extra and the caption says
        // "full". Drawn again as a repeat, the same data gives "claimed" and the box's own
        // picture.
        var isFull = !isClaimed && (hasExtra || slot is { Usable: false });
        (rewardImage.Sprite, rewardImage.Color) = (Resources.Load<Sprite>("Icons/packs"), Theme.Brass);
        // The brass pack icon stays for full slots, and otherwise until the box's own picture has
        // loaded. White then shows that picture untinted.
        if (!isFull && slot?.LootBox is { } box)
            ImageLoader.LoadSprite(ItemsHelpers.GetItemImageUrl(box), sprite =>
                (rewardImage.Sprite, rewardImage.Color) = (sprite, SKColors.White)
            );
        rewardText.Text = I18n.T(
            "game_summary.rewards.loot_box."
                + (
                    isFull ? "full"
                    : slot is null ? "non_claimable"
                    : "claimed"
                ),
            LineLength
        );
        rewardText.Color = dim;
        tile!.Component.OnClick(() =>
        {
            // Without a box to show, a press does nothing.
            if (isFull || slot is not null)
                Open(drawer, hasExtra, isClaimed);
        });
    }

    void Open(LootBoxDrawer drawer, bool slotsWithExtra, bool isClaimed)
    {
        // The && binds first. A repeated box resumes the drawer; a new one is presented once and
        // resumed after that, but with an extra box each press presents it afresh.
        if (isClaimed || animated && !slotsWithExtra)
            CollectablesPopupsHelper.ResumeInteractiveLootBoxDrawer(fullSprite: null);
        else
        {
            animated = true;
            CollectablesPopupsHelper.ShowInteractiveLootBoxDrawer(drawer, slotsWithExtra, fullSprite: null);
        }
    }

    /// <summary>The box drops in, and what it means is said after that.</summary>
    void RenderLootBox()
    {
        var (picture, isFull) = (rewardImage.Transform, (bool?)GameStore.Read("loot_box.is_full_slots", false) == true);
        // Two sequences must not drive the same picture and caption at once.
        motion?.Kill();
        (picture.LocalScale, picture.Angle, rewardText.Color) = (new(0.5f), 12, Theme.BrassLight.WithAlpha(0));
        // The caption begins to appear at 0.55 s, after 0.15 + 0.2 + 0.1 + 0.1; the inserted turn
        // ends at 0.25 s and adds no length. With full slots the picture is shaded to half and the
        // caption dims without the wait of 0.6 s.
        motion = Tweens
            .Sequence()
            .Append(picture.ScaleTo(Grown, 0.15).Ease(Ease.OutCubic))
            .Append(picture.ScaleTo(1, 0.2).Ease(Ease.InOutSine))
            .Insert(0.05, picture.LocalTurnTo(0, 0.2))
            .Append(picture.LocalTurnTo(-6, 0.1))
            .Append(picture.LocalTurnTo(0, 0.1))
            .Append(shadeDim.FadeTo(isFull ? 0.5f : 0, 0.2))
            .Join(rewardText.FadeTo(1, 0.2))
            .Append(rewardText.ColorTo(dim, 0.4).Ease(Ease.InOutSine).After(isFull ? 0 : 0.6));
        if (isFull)
            motion.OnComplete(Pulse);
    }

    /// <summary>Two beats, again and again: something can be done.</summary>
    void Pulse()
    {
        var picture = rewardImage.Transform;
        // Kept in motion, so that disabling the panel or a new entrance can stop the loop. One
        // round lasts 1.7 s: two beats of 0.35 s and a rest of 1 s.
        motion = Tweens.Sequence();
        for (var i = 0; i < 2; i++)
            motion.Append(picture.ScaleTo(Beat, 0.1)).Interval(0.05).Append(picture.ScaleTo(1, 0.1)).Interval(0.1);
        motion.Interval(1).Loop();
    }
}
