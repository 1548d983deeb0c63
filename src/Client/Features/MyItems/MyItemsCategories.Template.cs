/*
 * Builds the object tree of the inventory screen and hands its parts to the MyItemsCategories
 * component. The sheet holds, from top to bottom, the stage with the profile, the bar that
 * ItemsProfilePreview makes, and a body in which the category grid and the drawer's holder share
 * the same space. The component is made after these parts because it needs them, and its
 * ExternalClose is then tied to the sheet's back action.
 */
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.MyItems.MyItemsCategories>("MyItems/MyItemsCategories")]

namespace Quorzel.MyItems;

sealed partial class MyItemsCategories : ITemplate
{
    /// <summary>Below the stage there is room for two rows of tiles, and for what can be done with one of them.</summary>
    const float BodyHeight = 1090,
        LeastBody = 900,
        StageHeight = 400,
        LeastStage = 270;

    public required SceneObject CategoriesGrid { get; init; }

    public static SceneObject Build()
    {
        var loading = new LoadingStar();
        // Hung from the top at full width and as tall as its buttons need, so that the list
        // scrolls down from its first row.
        var grid = new SceneObject("Grid")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            Components =
            {
                ReadingGrid.Of(CategoryButton.Columns, CategoryButton.Size, Theme.Space.BetweenTargets),
                new ContentFitter { Height = Fit.Preferred },
            },
        };
        // The transparent image gives the scroll view a surface to drag on between the buttons.
        // Alpha starts at 0, and the fade brings the content in.
        var categories = new SceneObject("Categories")
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new RectangleMask(),
                new ScrollView { Content = grid.Transform, Horizontal = false },
                new TransparencyGroup { Alpha = 0 },
                new FadeContentOnEnable(),
            },
            Children = { grid, loading },
        };
        categories.Transform.Fill();
        // Fills the body like the categories and comes after them there, so the drawer lies on
        // top.
        var holder = new SceneObject("DrawerHolder");
        holder.Transform.Fill();
        // Stage and body prefer 400 and 1090 and shrink to no less than 270 and 900. Height to
        // spare goes to the body, through its FlexibleHeight.
        var stage = new SceneObject("Stage")
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Popup,
                    TakesRays = false,
                },
                new ShapeMask(),
                new LayoutElement { MinHeight = LeastStage, PreferredHeight = StageHeight },
            },
        };
        var profile = ItemsProfilePreview.Build(stage, out var bar);
        var sheet = new PopupSheet("Panel")
        {
            Frame =
            {
                Title = "my_items_categories_screen_title",
                Content =
                {
                    stage,
                    bar,
                    new("Body")
                    {
                        Components =
                        {
                            new RectangleMask { Padding = new(-Theme.Space.ScreenMargin, 0) },
                            new LayoutElement
                            {
                                MinHeight = LeastBody,
                                PreferredHeight = BodyHeight,
                                FlexibleHeight = 1,
                            },
                        },
                        Children = { categories, holder },
                    },
                },
            },
        };
        // The header is looked up by name in the frame, so that name has to stay; OnPopupLoaded
        // hides it in the compact view.
        var screen = new MyItemsCategories
        {
            Header = sheet.Frame.Object.FindDeepChild("Header")!,
            Loading = loading,
            Categories = categories,
            CategoriesGrid = grid,
            DrawerHolder = holder,
            profilePreview = profile,
            Stage = stage,
        };
        sheet.Frame.Back.Add(screen.ExternalClose);
        var root = new SceneObject("MyItemsCategories") { Components = { screen, new Upright() }, Children = { sheet } };
        root.Transform.Fill();
        return root;
    }
}
