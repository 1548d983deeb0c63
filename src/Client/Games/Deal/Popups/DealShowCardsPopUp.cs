using Quorzel.Interface;

[assembly: Template<Quorzel.DealShowCardsPopUp>("Prefabs/Popups/Games/ZevizOvev/ShowCardsPopUp")]
[assembly: Template<Quorzel.DealShowCardsPopUp>("Prefabs/Popups/Games/VororeroVizo/ShowCardsPopUp")]
[assembly: Template<Quorzel.DealShowCardsPopUp>("Prefabs/Popups/Games/ZodadaDeal/ShowCardsPopUp")]

namespace Quorzel;

/// <summary>Another player's hand, for a short while.</summary>
sealed class DealShowCardsPopUp : DealCardsPopUp, ITemplate
{
    const float StateTimeout = 7;

    Routine? routine;

    public required DealPlayerLine player { get; init; }
    public required Image timeImg { get; init; }

    public static SceneObject Build()
    {
        var rest = QuestionPopup.Rest();
        rest.Color = TimerPopupUI.NormalColor;
        var popup = new DealShowCardsPopUp
        {
            gridParent = Grid(),
            player = new(),
            timeImg = rest,
            chooseButton = DealPopup.Button("Close", "deal.seen", Theme.Buttons.Green),
        };
        popup.chooseButton.Clicked.AddListener(popup.Accept);
        var panel = TablePopup.Panel("ShowCardsPopUp");
        DealPopup.Place(panel.Transform, DealPopup.ThreeLarge);
        panel.Components.Add(popup);
        foreach (var part in new[] { QuestionPopup.TimeLeft(rest), popup.player, popup.gridParent, popup.chooseButton })
            panel.Children.Add(part);
        return panel;
    }

    public void Enable()
    {
        int[] cards = [.. (GameStore.Read("in_action.player_stack") ?? new Newtonsoft.Json.Linq.JArray()).Select(card => (int)card)];
        player.Show((int)GameStore.Read("in_action.chosen_player", -1));
        RenderCards(cards, cards.Length);
        timeImg.FillAmount = 1;
        routine = StartRoutine(AutoCloseAfter(StateTimeout));
    }

    protected override void Step() => timeImg.FillAmount -= Time.Delta / StateTimeout;

    protected override void WhenDisabled()
    {
        routine?.Stop();
        base.WhenDisabled();
    }

    IEnumerator<Wait> AutoCloseAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Accept();
    }

    void Accept()
    {
        Close();
        DealMoves.Accept(hasSeen: true);
    }
}
