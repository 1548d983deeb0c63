using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel.Shared.UI.Chat;

/// <summary>A card in a conversation: a picture, a title, a few facts and what can be done about it.</summary>
sealed class ChatCard : KitObject
{
    public const int MostFacts = 4;

    const float PictureSize = 108;

    public static readonly Surface Cloth = new(new(0xFF17695F), Theme.Cloth, Theme.Ivory) { Rim = Theme.Brass, RimWidth = 3 };

    /// <summary>For what belongs to a party.</summary>
    public static readonly Surface Party = new(Theme.Buttons.Purple.Top, new(0xFF3D2560), Theme.Ivory) { Rim = Theme.Brass, RimWidth = 3 };

    public ChatCard()
        : base("Card")
    {
        var title = MessageFrame.Words(Theme.Title1, Theme.Ivory);
        var details = MessageFrame.Words(Theme.Body2, Theme.Mist);
        (title.MaxLines, details.MaxLines) = (1, 2);
        var facts = new Row("Facts", Theme.Space.BetweenBlocks);
        for (var i = 0; i < MostFacts; i++)
            facts.Children.Add(Fact());
        var button = new DesignButton("Act") { Size = ButtonSize.Medium };
        var (face, picture) = (
            new RoundedImage { Radius = Theme.Radius.Button, TakesRays = false },
            new Image { KeepsProportions = true, TakesRays = false }
        );
        Cloth.Cover(face);
        Component = new()
        {
            face = face,
            picture = picture,
            title = title,
            details = details,
            facts = facts,
            button = button,
        };
        Components.Add(face);
        Components.Add(
            new VerticalGroup
            {
                Padding = new(Theme.Space.BetweenBlocks),
                Spacing = Theme.Space.BetweenTargets,
                ExpandsWidth = true,
            }
        );
        Components.Add(new LayoutElement { PreferredWidth = MessageFrame.WidestCard });
        Components.Add(Component);
        Children.Add(
            new Row("Head", Theme.Space.BetweenBlocks)
            {
                Children =
                {
                    new Artwork("Picture", picture, PictureSize),
                    new Column("Texts", 4, Alignment.MiddleLeft)
                    {
                        Grows = true,
                        Children =
                        {
                            new SceneObject("Title") { Components = { title } },
                            new SceneObject("Details") { Components = { details } },
                            facts,
                        },
                    },
                },
            }
        );
        Children.Add(button);
    }

    public SmartBubbleChatMessageContent Component { get; }

    static SceneObject Fact() =>
        new Row("Fact", 6)
        {
            Children =
            {
                new Icon(null, Theme.BrassLight, Theme.IconSize.Small),
                new SceneObject("Text") { Components = { Theme.Body2_Bold.Label(Theme.Ivory) } },
            },
        };
}
