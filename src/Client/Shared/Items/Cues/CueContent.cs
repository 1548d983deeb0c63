/*
 * Shows one cue as a row: title, picture and perks on the left, wear and buttons on the right. The
 * constructor builds the tree once, and SetProfile refills the same parts, so one object can show
 * different cues in turn. Pictures arrive later through a callback, which checks the shown item
 * before it touches the image. SetEnergy turns the shots left into the bar's share, its colour and
 * the text.
 */
using System.Globalization;
using Quorzel.Collectables;
using Quorzel.Collectables.Helpers;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// A cue: its picture, what it gives, and how worn it is. `new CueContent("Cue")`, then `cue.SetProfile(item, owned, userItem)`.
/// Buttons stand in its <see cref="Actions"/>.
/// </summary>
sealed class CueContent : KitObject
{
    public const float Height = 236;

    const float CueHeight = 40,
        EndWidth = 262;

    // Above each of these shares of its shots.
    const float Half = 0.5f,
        Quarter = 0.25f;

    static readonly SKColor high = new(0xFF3DAA78),
        some = new(0xFFDD9A3A),
        low = new(0xFFD0405A);

    readonly Image picture = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Color = SKColors.Transparent,
    };
    readonly Words name = new("Name", Theme.Title3, Theme.Ivory),
        rarity = new("Rarity", Theme.Body2_Bold, Theme.Mist),
        level = new("Level", Theme.Caption2, Theme.Mist),
        shots = new("Shots", Theme.Body2_Bold, Theme.Ivory);
    readonly CuePerk power = new("power"),
        spin = new("spin"),
        aim = new("aim"),
        time = new("time");
    readonly GlowingBar energy = new("Energy");
    /// <summary>
    /// Holds the bar and its text together, so that both vanish at once for a cue that never wears
    /// out.
    /// </summary>
    readonly Column energyContent = new("EnergyContent", 2, Alignment.MiddleCenter) { ExpandsWidth = true };
    readonly RoundedImage face = new() { Radius = Theme.Radius.Button },
        ground = new() { Radius = Corners.Pill, TakesRays = false };
    readonly ItemRarityGradient groundColours = new();
    /// <summary>
    /// The item whose picture was last asked for. SetProfile compares with it to skip a second load
    /// and to drop an answer that comes too late.
    /// </summary>
    Item? shown;

    public CueContent(string name, bool hasActions = true)
        : base(name)
    {
        energyContent.Children.Add(energy);
        energyContent.Children.Add(shots);
        Theme.Row.Cover(face);
        Components.Add(face);
        Components.Add(
            new HorizontalGroup
            {
                Padding = new(Theme.Space.BetweenBlocks, Theme.Space.BetweenTargets),
                Spacing = Theme.Space.BetweenBlocks,
                Alignment = Alignment.MiddleCenter,
            }
        );
        Components.Add(new ReadingOrder());
        Components.Add(new LayoutElement { Height = Height });
        Transform.Size = new(0, Height);
        // A preferred width of 0 with a flexible width of 1 makes this column take what the fixed
        // end column leaves, however long its texts are.
        Children.Add(
            new Column("Cue", 10, Alignment.MiddleCenter)
            {
                ExpandsWidth = true,
                Components =
                {
                    new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
                },
                Children =
                {
                    new Row("Title", Theme.Space.BetweenBlocks) { Children = { this.name, rarity, level } },
                    new SceneObject("PicturePlace")
                    {
                        Components =
                        {
                            ground,
                            groundColours,
                            new LayoutElement { Height = CueHeight },
                        },
                        Children = { new Filling("Picture", picture) },
                    },
                    new Row("Perks", Theme.Space.BetweenBlocks) { Children = { power, spin } },
                    new Row("MorePerks", Theme.Space.BetweenBlocks) { Children = { aim, time } },
                },
            }
        );
        Children.Add(
            new Column("End", 8, Alignment.MiddleCenter)
            {
                ExpandsWidth = true,
                Width = EndWidth,
                Children = { energyContent, Actions },
            }
        );
        // Without actions the column stays in the tree but is inactive, and the wear stands alone
        // at the end.
        Actions.ActiveSelf = hasActions;
    }

    /// <summary>Below how worn it is.</summary>
    public SceneObject Actions { get; } = new Column("Actions", 8) { ExpandsWidth = true };

    /// <summary>Stands on a face of its own; otherwise on what it lies on.</summary>
    public bool HasFace
    {
        set => face.Enabled = value;
    }

    /// <summary>Marks the one that is in use.</summary>
    public bool IsChosen
    {
        set => (value ? Theme.ChosenRow : Theme.Row).Cover(face);
    }

    /// <param name="user">The player's own piece of it, if there is one.</param>
    /// <param name="shotsLeft">At a table, which knows better than the player's list.</param>
    public void SetProfile(Item item, bool owned, UserItem? user, int? shotsLeft = null)
    {
        // Empty details stand in for missing ones, so that the perks and the wear below can be
        // read without further checks.
        var cue = item.pool_cue_details ?? new();
        // Called again with the same item, for instance after a shot, only the texts, perks and
        // wear are renewed; the picture stays and isn't loaded anew.
        if (shown != item)
        {
            shown = item;
            // Hides the former cue's picture until the new one is there, so that it is never seen
            // beside the new name.
            picture.Color = SKColors.Transparent;
            ImageLoader.LoadSprite(item.avatar, sprite =>
            {
                // By the time the sprite comes, the picture may be gone or another item shown; in
                // both cases the sprite is dropped.
                if (picture != null && shown == item)
                    (picture.Sprite, picture.Color) = (sprite, SKColors.White);
            });
        }
        name.Label.Text = item.GetName();
        power.Show(cue.power, cue);
        spin.Show(cue.spin, cue);
        aim.Show(cue.aim, cue);
        time.Show(cue.time, cue);
        // The table's count goes before the player's list. A cue that isn't owned passes null even
        // if a count was given, and so is shown as full.
        SetEnergy(cue.max_shots, owned ? shotsLeft ?? user?.remaining_uses : null);
        rarity.Object.SetActive(!string.IsNullOrEmpty(item.rarity));
        if (!string.IsNullOrEmpty(item.rarity))
            (rarity.Label.Text, rarity.Label.Color) = (
                I18n.T("collectables.rarity." + item.rarity),
                CollectablesHelper.ToTextColor(item.rarity)
            );
        // The coloured ground needs both the setting and a rarity; with either missing it is
        // switched off, though its colours are still set below.
        ground.Enabled = SignedIn.Settings is { pool_cue_rarity_enabled: true } && !string.IsNullOrEmpty(item.rarity);
        groundColours.SetRarityGradient(CollectablesHelper.ToColor(item.rarity));
        level.Object.SetActive(item.item_collection_level is not null);
        level.Label.Text = item.item_collection_level is { } reached
            ? I18n.T("my_items.category.cues.level", "VALUE", reached.level.ToString(CultureInfo.InvariantCulture))
            : "";
    }

    /// <param name="max">Less than one never wears out.</param>
    void SetEnergy(int max, int? left)
    {
        // This also has to run for a cue that wears out, since the last one shown may have hidden
        // the column.
        energyContent.Object.SetActive(max > 0);
        if (max < 1)
            return;
        // No count means full: null of 80 gives 80 and a share of 1. The cast keeps the division
        // from being cut to whole numbers, and the return above keeps max from being zero here.
        var (remaining, share) = (left ?? max, (left ?? max) / (float)max);
        // Both limits are exclusive. Of 80 shots, 41 are still high, 40 give exactly 0.5 and so
        // some, and 20 give exactly 0.25 and so low.
        energy.Colour =
            share > Half ? high
            : share > Quarter ? some
            : low;
        energy.Component.fillValue = share;
        shots.Label.Text = string.Create(CultureInfo.InvariantCulture, $"{remaining}/{max}");
    }
}
