using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>A bar with a segment for each level. That of the level on display is the longest.</summary>
sealed class ItemCollectionLevelView : KitObject
{
    const float Thickness = 22,
        LongerBy = 300;

    readonly List<(RoundedImage Image, LayoutElement Room)> levels = [];

    public ItemCollectionLevelView()
        : base("Levels")
    {
        Components.Add(new HorizontalGroup { Spacing = 12, ExpandsWidth = true });
        Components.Add(new ReadingOrder());
        Components.Add(new LayoutElement { Height = Thickness });
    }

    public void RenderLevels(int shown, ItemCollection collection)
    {
        var isNew = levels.Count == 0;
        foreach (var (level, i) in (collection.levels ?? []).Select((level, i) => (level, i)))
        {
            if (levels.Count <= i)
                AddLevel();
            if (level.claimed)
                FillBar(level, levels[i].Image);
            var (room, width) = (levels[i].Room, i == shown ? LongerBy : 0);
            if (isNew)
                room.PreferredWidth = width;
            else
                Tweens.To(room, static room => room.PreferredWidth, static (room, value) => room.PreferredWidth = value, width, 0.25);
        }
    }

    void AddLevel()
    {
        var (image, room) = (Theme.Pill.Image(), new LayoutElement { FlexibleWidth = 1, PreferredHeight = Thickness });
        levels.Add((image, room));
        Children.Add(new("Level") { Components = { image, room } });
    }

    static void FillBar(Level level, RoundedImage image) => ItemsHelpers.GetItem(level.item, item =>
        {
            if (image != null)
                (image.Color, image.OutlineColor) = (CollectablesHelper.LevelBarColors(item?.rarity), SKColors.Transparent);
        });
}
