/*
 * Lets a player pick one of two card styles by pressing a sample card. Build makes both cards and
 * the row around them, and hands back the component so that its owner can read Chosen. A click
 * goes through Press to Choose, which moves the rim, and then to Changed. Nothing is kept until
 * Store is called with the style.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The two ways in which cards may look, each shown by a card.</summary>
sealed class CardStyleChoice : Component
{
    /// <summary>The queen of diamonds, whose colour is another in each.</summary>
    const int Sample = 36;
    const float CardWidth = 150,
        RimWidth = 8,
        BelowCard = 20;

    public required Button quorzelCardButton { get; init; }
    public required Button classicCardButton { get; init; }
    public required RoundedImage quorzelBorder { get; init; }
    public required RoundedImage classicBorder { get; init; }

    /// <summary>Told when the player has chosen the other one.</summary>
    public Action? Changed { get; set; }

    public LocalConsts.CardStyle Chosen { get; private set; } = LocalConsts.CardStyle.Default;

    public static CardStyleChoice Build(out SceneObject row)
    {
        var (quorzel, classic) = (Card("Quorzel", isClassic: false), Card("Classic", isClassic: true));
        var choice = new CardStyleChoice
        {
            quorzelCardButton = quorzel.Button,
            classicCardButton = classic.Button,
            quorzelBorder = quorzel.Border,
            classicBorder = classic.Border,
        };
        // The choice is a component of the row itself, so it lives as long as the row and its
        // WhenStarted can hook up the buttons.
        row = new Row("CardStyles", Theme.Space.Inside, Alignment.MiddleCenter)
        {
            Components = { choice },
            Children = { Named(quorzel.Button, "ingame.card_style.four_colours"), Named(classic.Button, "ingame.card_style.two_colours") },
        };
        return choice;
    }

    /// <summary>Keeps the style for all tables.</summary>
    public static void Store(LocalConsts.CardStyle style)
    {
        // Storage, state and log all get the number of the enum as text, not its name, so
        // renumbering CardStyle would change what stored values mean.
        var number = $"{(int)style}";
        StorageHelper.WriteStorage(StorageHelper.CardStyle, number);
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateCardStyle(number));
        QuorzelHandlers.VarduneLog(
            new JObjectEvent("change_card_style", new JObject { ["style"] = number, ["game_name"] = GameStore.GetGameModuleName() })
        );
    }

    /// <summary>
    /// Does not call Changed, so an owner can preset a style without it counting as the player's
    /// choice. A style other than Classic puts the rim on the first card.
    /// </summary>
    public void Choose(LocalConsts.CardStyle style)
    {
        Chosen = style;
        (quorzelBorder.OutlineWidth, classicBorder.OutlineWidth) = style == LocalConsts.CardStyle.Classic ? (0f, RimWidth) : (RimWidth, 0f);
    }

    protected override void WhenStarted()
    {
        quorzelCardButton.Clicked.AddListener(() => Press(LocalConsts.CardStyle.Default));
        classicCardButton.Clicked.AddListener(() => Press(LocalConsts.CardStyle.Classic));
    }

    void Press(LocalConsts.CardStyle style)
    {
        // Pressing the card that is already chosen ends here, so Changed is told only of a real
        // change.
        if (style == Chosen)
            return;
        Choose(style);
        Changed?.Invoke();
    }

    /// <summary>What is different about the cards can't be told from one of them.</summary>
    static Column Named(Button card, string term) =>
        new(card.Object.Name + "Named", BelowCard, Alignment.UpperCenter)
        {
            Children =
            {
                card.Object,
                new Words("Name", Theme.Caption1, Theme.Mist) { Term = term },
            },
        };

    static (Button Button, RoundedImage Border) Card(string name, bool isClassic)
    {
        // Scales the design to the fixed width and keeps its proportions: a design of 300 by 420
        // becomes 150 by 210.
        var size = CardDesign.Current.Size * CardWidth / CardDesign.Current.Size.X;
        // The rim is a child that covers the card, so it takes no rays; otherwise it could keep
        // clicks from the button.
        var border = new RoundedImage
        {
            IsHollow = true,
            OutlineColor = Theme.Brass,
            Radius = Theme.Radius.Button,
            TakesRays = false,
        };
        var rim = new SceneObject("Border") { Components = { border } };
        rim.Transform.Fill();
        // Makes the rim 3 * 8 = 24 wider and higher than the card it fills, which leaves room for
        // the outline around the face.
        rim.Transform.SizeDelta = new(3 * RimWidth);
        var button = new Button { Tints = ButtonFace.Tints };
        // No variable is needed: once the button is among the components, the card is reached as
        // button.Object, as Named does.
        _ = new SceneObject(name)
        {
            Components =
            {
                new Image { Sprite = Resources.Load<Sprite>(CardDesign.Current.Face(Sample, isClassic)) },
                new LayoutElement
                {
                    Width = size.X,
                    Height = size.Y,
                    FlexibleWidth = 0,
                },
                button,
            },
            Children = { rim },
        };
        return (button, border);
    }
}
