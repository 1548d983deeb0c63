using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Takes the cards of a penalty that the player does not pass on.</summary>
sealed class PenaltyButton : StateWidget
{
    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:stacked_cards_value", "change:gs:hs:player_turn"];

    public static bool IsNeeded => GameStore.InState("in_hand") && GameStore.IsMyTurn() && UnoHelpers.Penalty > 0;

    public required GenericButton Button { get; init; }

    public static SceneObject Build()
    {
        var button = new GenericButton("UnoSkipButton")
        {
            Surface = Theme.Buttons.Purple,
            Type = Theme.Title2,
            Width = 420,
            Height = Theme.ButtonHeight.Medium,
        };
        button.Transform.AnchoredPosition = TableLayout.Current.Hint + new System.Numerics.Vector2(0, 56);
        var place = new SceneObject("Penalty") { Components = { new PenaltyButton { Button = button } }, Children = { button } };
        place.Transform.Fill();
        return place;
    }

    public override void Change()
    {
        Button.Object.SetActive(IsNeeded);
        if (IsNeeded)
            Button.Text = I18n.T(
                "ingame.uno.take_cards",
                "COUNT",
                UnoHelpers.Penalty.ToString(CultureInfo.InvariantCulture),
                count: UnoHelpers.Penalty
            );
    }

    protected override void WhenCreated() => Button.Clicked.AddListener(SkipPlusChallenge);

    static void SkipPlusChallenge()
    {
        if (GameStore.IsMyTurn())
            UnoActions.AcceptDrawChallenge();
    }
}
