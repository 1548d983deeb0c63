/*
 * A tile with picture and name for one computer partner, and the grid that such tiles stand in.
 * The constructor builds the look with two hidden layers on top, one marking the choice and one
 * the lock. SetData must follow, as it supplies the partner and decides what a press does;
 * SelectionState only shows or hides the mark and leaves it to the caller to clear the others.
 * Both layers are kept out of the layout and stretched over the tile, so showing them moves
 * nothing.
 */
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>A computer partner, to be chosen among several.</summary>
sealed class CompetitionAISelectionItem : GenericButton
{
    const float PictureSize = 150,
        RimWidth = 6,
        LockSize = 64;
    const int Columns = 3;
    const double ToastTime = 2;

    readonly SceneObject selected = new("Selected")
    {
        ActiveSelf = false,
        Components =
        {
            new RoundedImage
            {
                IsHollow = true,
                Radius = Theme.Radius.Button,
                OutlineColor = Theme.Brass,
                OutlineWidth = RimWidth,
                TakesRays = false,
            },
            new LayoutElement { IgnoresLayout = true },
        },
    };

    /// <summary>
    /// Lets presses through to the tile, since a locked partner still has to answer with a message.
    /// </summary>
    readonly SceneObject disabledLayer = new("Locked")
    {
        ActiveSelf = false,
        Components =
        {
            new RoundedImage
            {
                Radius = Theme.Radius.Button,
                Color = SKColors.Black.WithAlpha(140),
                TakesRays = false,
            },
            new LayoutElement { IgnoresLayout = true },
        },
        Children = { new Icon("lock", Theme.Ivory, LockSize) },
    };

    readonly AIAvatar aiAvatar;
    int index;
    /// <summary>
    /// Is 0 until SetData has run.
    /// </summary>
    long id;

    public CompetitionAISelectionItem()
        : base("Partner", new VerticalGroup { Padding = new(Theme.Space.Step), Spacing = Theme.Space.Step })
    {
        Surface = Theme.Row with { Rim = Theme.Line, RimWidth = Theme.Hairline };
        var (picture, name) = (new RoundedImage { Radius = Theme.Radius.Button, TakesRays = false }, Theme.Body2_Bold.Label(Theme.Ivory));
        // The grid gives all tiles the same height, so a long name must stay on its one line.
        name.Wraps = false;
        aiAvatar = new() { avatarImg = picture, avatarLogin = name };
        Components.Add(aiAvatar);
        Children.Add(
            new SceneObject("Picture")
            {
                Components =
                {
                    picture,
                    new Upright(),
                    new LayoutElement { PreferredWidth = PictureSize, Height = PictureSize },
                },
            }
        );
        Children.Add(new Words("Name", name));
        // Added last, after picture and name, and stretched to the tile's edges, which works
        // because their layout elements take them out of the vertical group.
        foreach (var layer in new[] { selected, disabledLayer })
        {
            layer.Transform.Fill();
            Children.Add(layer);
        }
    }

    /// <summary>
    /// Grows with the picture: 150 and 68 make 218. Whatever makes the tile's content taller has to
    /// be added here too, as the grid's cells take their height from it.
    /// </summary>
    public static float TileHeight => PictureSize + 68;

    /// <param name="width">The room for all of them.</param>
    public static SceneObject Grid(float width)
    {
        // Three tiles have only two gaps between them, so one gap is added to the width before
        // dividing and taken off each tile after. With a width of 920 and a gap of 10 a tile gets
        // 930 / 3 - 10 = 300, and 3 * 300 + 2 * 10 is 920 again.
        var cells = ReadingGrid.Of(
            Columns,
            new((width + Theme.Space.BetweenTargets) / Columns - Theme.Space.BetweenTargets, TileHeight),
            Theme.Space.BetweenTargets
        );
        cells.Alignment = Alignment.UpperCenter;
        return new("Partners") { Components = { cells } };
    }

    public long GetID() => id;

    /// <param name="active">Otherwise a press only says that this one cannot be chosen.</param>
    /// <param name="callback">Takes index and id.</param>
    public void SetData(QuorzelAIUser ai, int index, bool active, Action<int, long> callback)
    {
        (this.index, id) = (index, ai.id);
        aiAvatar.SetAI(ai);
        disabledLayer.SetActive(!active);
        // The press reads index and id from the fields at that moment, but keeps active and
        // callback as they were in this call; unlocking a partner therefore takes another SetData.
        Component.OnClickAction(() =>
        {
            if (active)
                callback(this.index, id);
            else
                ToastMessage.ShowText(I18n.T("games.with_ai_partner.locked_agent"), duration: (float)ToastTime);
        });
    }

    public void SelectionState(bool isSelected) => selected.SetActive(isSelected);
}
