[assembly: Template<Quorzel.Interface.Gallery>(Quorzel.Interface.Gallery.Whole)]

namespace Quorzel.Interface;

/// <summary>
/// Everything of the kit, to be looked at and tried after a change: one sheet below the other. A sheet is a template
/// at `Gallery/&lt;Name&gt;`, built by <see cref="Sheet"/>, and comes in by itself.
/// </summary>
sealed class Gallery : ITemplate
{
    public const string Whole = Folder + "Kit";
    const string Folder = "Gallery/";

    public static SceneObject Build()
    {
        var content = new Column("Content")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
        };
        foreach (
            var path in Resources.TemplatePaths.Where(static path => path.StartsWith(Folder, StringComparison.Ordinal) && path != Whole)
        )
            content.Children.Add(Resources.Load<Template>(path)!.Build());
        var gallery = new SceneObject("Gallery")
        {
            Components =
            {
                new Image { Color = Theme.Night },
                new RectangleMask(),
                new ScrollView { Content = content.Transform, Horizontal = false },
            },
            Children = { content },
        };
        gallery.Transform.Fill();
        return gallery;
    }

    /// <summary>A part of the gallery, from top to bottom.</summary>
    public static SceneObject Sheet(string title, params ReadOnlySpan<SceneObject> rows)
    {
        var sheet = new Column(title, Theme.Space.BetweenBlocks)
        {
            Padding = new(Theme.Space.ScreenMargin),
            ExpandsWidth = true,
            Components = { new Image { Color = Theme.Night } },
            Children = { new SceneObject("Title") { Components = { Theme.Headline1.Label(Theme.BrassLight, title) } } },
        };
        foreach (var row in rows)
            sheet.Children.Add(row);
        sheet.Transform.Fill();
        return sheet;
    }

    /// <summary>Pieces side by side, each as wide as it likes.</summary>
    public static SceneObject Row(params ReadOnlySpan<SceneObject> items) => Row(false, items);

    /// <summary>Pieces side by side, as wide as the sheet.</summary>
    public static SceneObject Across(params ReadOnlySpan<SceneObject> items) => Row(true, items);

    static SceneObject Row(bool fills, ReadOnlySpan<SceneObject> items)
    {
        var row = new Row("Row", Theme.Space.BetweenBlocks) { ExpandsWidth = fills };
        foreach (var item in items)
            row.Children.Add(item);
        return row;
    }
}
