using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.DealJustSayNoAcceptPopUp>("Prefabs/Popups/Games/ZevizOvev/JustSayNoAcceptPopUp")]
[assembly: Template<Quorzel.DealJustSayNoAcceptPopUp>("Prefabs/Popups/Games/VororeroVizo/JustSayNoAcceptPopUp")]
[assembly: Template<Quorzel.DealJustSayNoAcceptPopUp>("Prefabs/Popups/Games/ZodadaDeal/JustSayNoAcceptPopUp")]

namespace Quorzel;

/// <summary>
/// Shows what befalls a player who cannot stop it. The answer is sent after a while that tells nobody what he holds; it
/// goes with the popup.
/// </summary>
sealed class DealJustSayNoAcceptPopUp : Component, ITemplate
{
    const float Shortest = 2,
        Longest = 5;

    static readonly PerRun<Random> delays = new(Randomness.Generator);

    float stateTimeout;

    public required DealAttack attack { get; init; }
    public required Image timeImg { get; init; }

    public static SceneObject Build()
    {
        var rest = QuestionPopup.Rest();
        rest.Color = TimerPopupUI.NormalColor;
        var popup = new DealJustSayNoAcceptPopUp { attack = new(), timeImg = rest };
        var accept = DealPopup.Button("Accept", "deal.accept", Theme.Buttons.Green);
        accept.Clicked.AddListener(popup.Send);
        var panel = TablePopup.Panel("JustSayNoAcceptPopUp");
        panel.Components.Add(popup);
        foreach (var part in new[] { QuestionPopup.TimeLeft(rest), popup.attack, TablePopup.Text("zodadadeal.popup.just_say_no"), accept })
            panel.Children.Add(part);
        return panel;
    }

    public void RenderCards(JObject in_action)
    {
        attack.Show(in_action);
        stateTimeout = Shortest + (Longest - Shortest) * delays.Value.NextSingle();
        timeImg.FillAmount = 1;
    }

    public void Send()
    {
        if (!Object.ActiveSelf)
            return;
        Object.SetActive(false);
        DealMoves.Accept();
    }

    protected override void Step()
    {
        timeImg.FillAmount -= Time.Delta / stateTimeout;
        if (timeImg.FillAmount <= 0)
            Send();
    }
}
