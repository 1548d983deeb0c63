using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

public abstract partial class ScreenOpening
{
    const float ComesFrom = 300,
        Above = 60;

    static float StarSize => UprightCanvas.Between(190, 300);

    static float BlockHeight => UprightCanvas.Between(232, 324);

    static float PictureSize => UprightCanvas.Between(196, 264);

    private protected sealed record Parts(
        TransparencyGroup Title,
        TransparencyGroup Continue,
        QuorzelGenericButton Button,
        SceneObject[] Blocks
    );

    /// <param name="name">Of its texts and icon.</param>
    /// <param name="pictures">One for each thing that it offers.</param>
    private protected static SceneObject Build(string name, int level, string[] pictures, Func<Parts, ScreenOpening> component)
    {
        var (title, go) = (new TransparencyGroup { Alpha = 0 }, new TransparencyGroup { Alpha = 0 });
        var blocks = pictures.Select((picture, i) => Block(picture, $"opening.{name}.{i + 1}")).ToArray();
        var button = new GenericButton("Continue") { Surface = Theme.Buttons.Green, Term = $"opening.{name}.go" };
        var reached = new LocalizedText { Term = "opening.level" };
        reached.SetParameter("LEVEL", level.ToString(CultureInfo.InvariantCulture));
        var column = new Column("Column", Theme.Space.BetweenBlocks)
        {
            Padding = new(0, 0, Above, ScreenFrame.NavigationBar),
            ExpandsWidth = true,
            Children =
            {
                new Column("Title", Theme.Space.Step, Alignment.MiddleCenter)
                {
                    Components = { title },
                    Children =
                    {
                        Star(name),
                        new SceneObject("Headline")
                        {
                            Components =
                            {
                                Theme.Display2.Label(Theme.BrassLight),
                                new LocalizedText { Term = $"opening.{name}" },
                            },
                        },
                        new SceneObject("Level") { Components = { Theme.Subtitle1.Label(Theme.Ivory), reached } },
                    },
                },
            },
        };
        foreach (var block in blocks)
            column.Children.Add(
                new SceneObject("Place") { Components = { new LayoutElement { Height = BlockHeight } }, Children = { block } }
            );
        column.Children.Add(
            new Column("Go")
            {
                ExpandsWidth = true,
                Components = { go },
                Children = { button },
            }
        );
        var content = Home.ScreenColumn.Around(column);
        content.Components.Add(new RTL());
        var root = new SceneObject(name) { Components = { component(new(title, go, button.Component, blocks)) }, Children = { content } };
        root.Transform.Fill();
        return root;
    }

    static SceneObject Star(string icon) =>
        new Artwork("Marks/popup-star", StarSize, name: "Star") { Children = { new Icon(icon, Theme.BrassLight, StarSize * 0.44f) } };

    static SceneObject Block(string picture, string term)
    {
        var block = new SceneObject("Block")
        {
            Components =
            {
                Theme.Popup.Image(Theme.Radius.Popup),
                new TransparencyGroup { Alpha = 0 },
                new HorizontalGroup
                {
                    Padding = new(Theme.Space.Inside, 0),
                    Spacing = Theme.Space.InsideWide,
                    Alignment = Alignment.MiddleLeft,
                },
            },
            Children =
            {
                new Artwork("Home/Opened/" + picture, PictureSize, name: "Picture"),
                new Column("Texts", Theme.Space.Step)
                {
                    ExpandsWidth = true,
                    Grows = true,
                    Children =
                    {
                        new SceneObject("Title")
                        {
                            Components =
                            {
                                Theme.Headline2.Label(Theme.Ivory, alignment: TextAlignment.MiddleLeft),
                                new LocalizedText { Term = term },
                            },
                        },
                        new SceneObject("Text")
                        {
                            Components =
                            {
                                Theme.Body1.Label(Theme.Mist, alignment: TextAlignment.MiddleLeft),
                                new LocalizedText { Term = term + ".why" },
                            },
                        },
                    },
                },
            },
        };
        block.Transform.Fill();
        block.Transform.AnchoredPosition = new(ComesFrom, 0);
        return block;
    }
}
