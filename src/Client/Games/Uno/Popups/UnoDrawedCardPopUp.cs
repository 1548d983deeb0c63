using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.UnoDrawedCardPopUp>("Prefabs/Popups/Games/Uno/DrawedCardPopUp")]

namespace Quorzel;

/// <summary>The card just drawn may be played: asks whether to.</summary>
sealed class UnoDrawedCardPopUp : Component, ITemplate
{
    static float CardWidth => TablePopup.IsTight ? 168 : 250;

    int cardVal;

    public required Image cardImage { get; init; }
    public required GenericButton playBtn { get; init; }
    public required GenericButton keepBtn { get; init; }

    public static SceneObject Build()
    {
        var image = new Image { KeepsProportions = true, TakesRays = false };
        var card = new SceneObject("Card")
        {
            Components =
            {
                image,
                new LayoutElement { MinHeight = CardWidth * CardDesign.Current.Size.Y / CardDesign.Current.Size.X },
            },
        };
        var play = new GenericButton("PlayButton")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonM,
            Padding = default,
            Term = "ingame.uno.play_card",
        };
        var keep = new GenericButton("KeepButton")
        {
            Surface = Theme.Buttons.Outline,
            Type = Theme.ButtonM,
            Padding = default,
            Term = "ingame.uno.keep_card",
        };
        return QuestionPopup.Build(
            "DrawedCardPopUp",
            "ingame.uno.drawn",
            new UnoDrawedCardPopUp
            {
                cardImage = image,
                playBtn = play,
                keepBtn = keep,
            },
            card,
            PopupPanel.Buttons(play, keep)
        );
    }

    public void RenederCard(int val) =>
        (cardVal, cardImage.Sprite) = (val, Resources.Load<Sprite>(CardDesign.Current.Face(val, isClassic: false)));

    public void KeepButtonEnbale(bool enable) => keepBtn.Interactable = enable;

    protected override void WhenCreated()
    {
        playBtn.Clicked.AddListener(SendCard);
        keepBtn.Clicked.AddListener(SendPass);
    }

    protected override void WhenDisabled() => KeepButtonEnbale(true);

    void SendCard()
    {
        var move = new JObject { ["action"] = "move", ["val"] = cardVal };
        Object.SetActive(false);
        if (UnoHelpers.GetCard(cardVal).Face.IsWild)
            UnoGameUI.Instance?.ShowChangeColorPopUp(move);
        else
            UnoActions.Send(move);
    }

    void SendPass()
    {
        UnoActions.Pass();
        Object.SetActive(false);
    }
}
