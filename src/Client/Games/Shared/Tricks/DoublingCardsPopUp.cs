/*
 * Lets the player mark cards of his hand to count double, then reports him ready. Each opening
 * runs WhenEnabled, which forgets the last choice and puts the cards from GetPossibleDoubles into
 * fixed places. ToggleCard keeps the choice, and Send passes it on and hides the popup. With
 * nothing to double, the popup stays invisible and SendUnasked calls Send after a short wait.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.DoublingCardsPopUp>("Prefabs/Popups/Games/All/DoublingCardsPopUp")]

namespace Quorzel;

/// <summary>Offers the cards of the hand that may count double. Who has none is ready by himself.</summary>
sealed class DoublingCardsPopUp : Component, ITemplate
{
    const int InRow = 3,
        Most = 5;
    const float CardWidth = 136,
        Unasked = 0.5f;

    /// <summary>
    /// Compared with the "val" of each card. The first two together hold five values, as many as
    /// there are places, so the widest offer still fits.
    /// </summary>
    static readonly int[] queenIntersect = [10, 23, 36, 49],
        kingIntersect = [11],
        sbeetiyaIntersect = [23, 34];

    /// <summary>The values of those that are chosen, in the order of the choice.</summary>
    readonly List<int> cards = [];

    /// <summary>
    /// The first three stand in the upper row, the rest in the lower, so filling by index fills the
    /// upper row first.
    /// </summary>
    public required CardButton[] doublingCards { get; init; }
    public required SceneObject lowerCards { get; init; }
    public required TransparencyGroup popupObj { get; init; }
    public required LocalizedText answer { get; init; }
    public required QuorzelGenericButton send { get; init; }

    public static SceneObject Build()
    {
        CardButton[] places = [.. Enumerable.Range(0, Most).Select(static _ => new CardButton(CardWidth))];
        var (upper, lower) = (Row("UpperCards", places[..InRow]), Row("LowerCards", places[InRow..]));
        var send = new GenericButton("Send")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonM,
            Term = "doubling.none",
        };
        var group = new TransparencyGroup();
        var popup = new DoublingCardsPopUp
        {
            doublingCards = places,
            lowerCards = lower,
            popupObj = group,
            answer = send.Object.GetInChildren<LocalizedText>(includeInactive: true)!,
            send = send.Component,
        };
        var panel = QuestionPopup.Build(
            "DoublingCardsPopUp",
            "doubling.title",
            popup,
            TablePopup.Text("doubling.rule"),
            upper,
            lower,
            send
        );
        panel.Components.Add(group);
        return panel;
    }

    /// <summary>What the contract lets the player double, in order of value.</summary>
    public static List<int> GetPossibleDoubles()
    {
        // The third piece between "::" names the contract: "a::b::King" leaves 11. With fewer
        // pieces or another name, the queen and king values are all candidates.
        int[] candidates = GameStore.Read("current_hand").ToText().Split("::") is [_, _, var contract, ..]
            ? contract switch
            {
                "Queens" => queenIntersect,
                "King" => kingIntersect,
                "Sbeetiya" => sbeetiyaIntersect,
                _ => [.. queenIntersect, .. kingIntersect],
            }
            : [.. queenIntersect, .. kingIntersect];
        // Intersect also drops duplicates. A hand of 49, 5, 11 and 10 under an unlisted contract
        // gives 10, 11, 49.
        return [.. GameStore.GetStack($"stack_p_{GameStore.GetMyIndex()}").Select(card => (int)card["val"]!).Intersect(candidates).Order()];
    }

    public void ToggleCard(CardButton card)
    {
        // Remove returns false if the value was not chosen, and then it is added: a second click
        // takes the choice back.
        if (!cards.Remove(card.Value))
            cards.Add(card.Value);
        card.IsDoubled = cards.Contains(card.Value);
        answer.Term = cards.Count == 0 ? "doubling.none" : "doubling.send";
    }

    public void Send()
    {
        // Both actions make the player ready; an empty choice goes without a card list.
        GameStore.UpdateGameState(
            cards.Count == 0
                ? new JObject { ["action"] = "player_ready" }
                : new JObject { ["action"] = "double_multi_and_ready", ["cards"] = new JArray(cards) }
        );
        Object.SetActive(false);
    }

    protected override void WhenCreated()
    {
        // Listeners are added once here, since adding them at each opening would make one click
        // toggle several times.
        foreach (var card in doublingCards)
            card.Clicked.AddListener(() => ToggleCard(card));
    }

    protected override void WhenEnabled()
    {
        send.OnClick(Send);
        cards.Clear();
        answer.Term = "doubling.none";
        var canDouble = GetPossibleDoubles();
        for (var i = 0; i < doublingCards.Length; i++)
        {
            // Places beyond the offer are hidden and keep their old value, which cannot be
            // clicked.
            doublingCards[i].Object.SetActive(i < canDouble.Count);
            doublingCards[i].IsDoubled = false;
            if (i < canDouble.Count)
                (doublingCards[i].Value, doublingCards[i].Object.Name) = (
                    canDouble[i],
                    canDouble[i].ToString(CultureInfo.InvariantCulture)
                );
        }
        lowerCards.SetActive(canDouble.Count > InRow);
        // Hidden by transparency, not by deactivation, so the object stays active while
        // SendUnasked waits. It lets clicks through to the table meanwhile.
        popupObj.Alpha = canDouble.Count > 0 ? 1 : 0;
        popupObj.BlocksRays = canDouble.Count > 0;
        if (canDouble.Count == 0)
            StartRoutine(SendUnasked());
    }

    /// <summary>Ends with the popup.</summary>
    IEnumerator<Wait> SendUnasked()
    {
        yield return Wait.Seconds(Unasked);
        Send();
    }

    static SceneObject Row(string name, CardButton[] cards)
    {
        var row = new SceneObject(name)
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = Theme.Space.BetweenBlocks },
            },
        };
        foreach (var card in cards)
            row.Children.Add(card);
        return row;
    }
}
