using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.DealMoveToBankPopUp>("Prefabs/Popups/Games/ZevizOvev/MoveToBankPopUp")]
[assembly: Template<Quorzel.DealMoveToBankPopUp>("Prefabs/Popups/Games/VororeroVizo/MoveToBankPopUp")]
[assembly: Template<Quorzel.DealMoveToBankPopUp>("Prefabs/Popups/Games/ZodadaDeal/MoveToBankPopUp")]

namespace Quorzel;

/// <summary>An action card in the bank is only money: asks whether that is wanted.</summary>
sealed class DealMoveToBankPopUp : Component, ITemplate
{
    const float CardWidth = 260;

    JObject opts = [];

    public required Image cardImage { get; init; }
    public required LocalizedText worth { get; init; }

    public static SceneObject Build()
    {
        var image = new Image { KeepsProportions = true, TakesRays = false };
        var popup = new DealMoveToBankPopUp
        {
            cardImage = image,
            worth = new Words("Worth", Theme.Body1, Theme.Ivory, wraps: true) { Term = "deal.bank_worth" }.Component,
        };
        var (send, close) = (DealPopup.Button("Confirm", "deal.bank_it", Theme.Buttons.Green), DealPopup.Back("Cancel"));
        send.Clicked.AddListener(popup.Send);
        close.Clicked.AddListener(popup.Close);
        return DealPopup.Build(
            "MoveToBankPopUp",
            popup,
            DealPopup.Narrow,
            TablePopup.Title("deal.move_to_bank"),
            new SceneObject("Card")
            {
                Components =
                {
                    image,
                    new LayoutElement { MinHeight = CardWidth * CardDesign.Current.Size.Y / CardDesign.Current.Size.X },
                },
            },
            popup.worth.Object,
            send,
            close
        );
    }

    /// <param name="prms">The move to be sent.</param>
    public void Enable(JObject prms, int value)
    {
        opts = prms;
        cardImage.Sprite = Resources.Load<Sprite>(CardDesign.Current.Face(value, isClassic: false));
        worth.SetParameter("SUM", $"{DealGame.Current.List[value].Price}");
    }

    public void Send()
    {
        Object.SetActive(false);
        DealMoves.MoveCards(opts);
    }

    /// <summary>The card lies in the hand again.</summary>
    public void Close() => Object.SetActive(false);
}
