/*
 * Makes the card used both for the large display on activation and for the offers in the popup.
 * Build gives a blank card, and Initialize must follow to set picture, title and body for a kind.
 * File names and text terms both come from the name of the enum member through FileOf, so renaming
 * a member changes which pictures and texts are looked up.
 */
using Quorzel.Interface;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>The card of a power-up: its picture, what it is called, and what it does.</summary>
sealed class PowerUpItem : Component
{
    public const float Width = 376,
        Height = 526;

    const float TextWidth = 320;

    public required Image picture { get; init; }
    public required LocalizedText titleText { get; init; }
    public required LocalizedText bodyText { get; init; }

    /// <summary>
    /// The card carries a TransparencyGroup because Activate fades it as a whole.
    /// </summary>
    public static SceneObject Build(string name)
    {
        // One image serves as a component of the card and as the reference that Initialize later
        // fills.
        var picture = new Image { TakesRays = true };
        var (title, body) = (
            new Words("Title", Theme.Title2.RichLabel(Theme.Ink))
            {
                Transform = { Size = new(TextWidth, 60), AnchoredPosition = new(0, -40) },
            },
            new Words("Body", Theme.Body1.RichLabel(Theme.Ink))
            {
                Transform = { Size = new(TextWidth, 190), AnchoredPosition = new(0, -152) },
            }
        );
        return new SceneObject(name)
        {
            Transform = { Size = new(Width, Height) },
            Components =
            {
                picture,
                new TransparencyGroup(),
                new PowerUpItem
                {
                    picture = picture,
                    titleText = title.Component,
                    bodyText = body.Component,
                },
            },
            Children = { title, body },
        };
    }

    /// <summary>Its name in pictures, such as "double-roll-value".</summary>
    public static string FileOf(PowerUpKind kind) =>
        string.Concat(kind.ToString().Select((letter, index) => char.IsUpper(letter) && index > 0 ? $"-{letter}" : $"{letter}"))
            .ToLowerInvariant();

    /// <summary>
    /// The small picture; the large card has the same name with "card-" in front.
    /// </summary>
    public static Sprite? GetSprite(PowerUpKind kind) => TowerPicture.Load("PowerUps/" + FileOf(kind));

    public static string TitleOf(PowerUpKind kind) => I18n.T(TermOf(kind) + ".title", 0);

    /// <summary>
    /// Can be called again on the same card, as the popup does when its offer changes.
    /// </summary>
    public void Initialize(PowerUpKind kind)
    {
        picture.Sprite = TowerPicture.Load("PowerUps/card-" + FileOf(kind));
        titleText.Term = TermOf(kind) + ".title";
        bodyText.Term = TermOf(kind) + ".body";
    }

    /// <summary>
    /// DoubleRollValue gives "double-roll-value" in FileOf and
    /// "snakes_and_ladders.power_up.double_roll_value" here.
    /// </summary>
    static string TermOf(PowerUpKind kind) => "snakes_and_ladders.power_up." + FileOf(kind).Replace('-', '_');
}
