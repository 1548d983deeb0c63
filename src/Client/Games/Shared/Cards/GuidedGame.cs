using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>A game whose server tells which cards may be played, and moves them.</summary>
public abstract class GuidedGame : Game
{
    public override bool ShouldHavePreDrop() => true;

    /// <summary>Lists the whole hand, with false for what may be played.</summary>
    public override JObject InvalidCards()
    {
        var invalid = new JObject();
        if (!GameStore.InState("in_hand") || !GameStore.IsMyTurn())
            return invalid;
        var valid = (GameStore.Read("valid_cards") ?? new JArray()).Select(id => id.ToText()).ToHashSet();
        foreach (var card in GameStore.GetMyStack())
            invalid[card["id"].ToText()] = !valid.Contains(card["id"].ToText());
        return invalid;
    }

    public override void DropCard(JObject drop) => GameStore.MoveCard((int)drop["id"]!, null);

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(false);
        if (GameStore.HasChanged("hs.stacks"))
            PlayGameSound("card_played", false, 0);
    }
}
