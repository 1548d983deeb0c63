using System.Globalization;

namespace Quorzel;

/// <summary>The card under the pack has a face of its own, which tells from afar what is trump.</summary>
sealed class Omani61CardsController : CardsController
{
    public const string Trump = "stack_trump";

    public override Sprite? GetCardSprite(int value, string stackName) =>
        value != -1 && IsTrumpCard(value)
            ? Resources.Load<Sprite>("Cards/trumps/" + CardDesign.Current.Face(value, isClassic: false).Split('/')[^1])
            : base.GetCardSprite(value, stackName);

    static bool IsTrumpCard(int value) =>
        GameStore.gameModule?.GetStackCards(Trump, Trump).FirstOrDefault()?["val"].ToText() == value.ToString(CultureInfo.InvariantCulture);
}
