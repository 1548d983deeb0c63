using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

// Asked at tables where players lay down melds, draw and discard.
public abstract partial class Game
{
    public virtual bool CanGoDown() => false;

    public virtual bool CanGoDown(List<List<JToken>> groups) => false;

    /// <summary>Whether the melds that are laid down next must be worth <see cref="SumNeeded"/> together.</summary>
    public virtual bool AsksForSum => false;

    /// <summary>What the server knows the cards by that are laid down.</summary>
    public virtual string CardKey => "id";

    /// <summary>What the game itself has against laying these melds down, with all their cards: the last part of the error's term.</summary>
    public virtual string? WhyNotGoDown(List<List<JToken>> melds, List<JToken> cards) => null;

    /// <summary>Lays melds down in the game's own way, if it has one.</summary>
    public virtual bool LayDown(List<List<JToken>> groups) => false;

    public virtual bool CanHand() => false;

    public virtual bool CanConcan() => false;

    /// <summary>The player has announced a concan, and goes down with nothing else.</summary>
    public virtual bool MustConcan => false;

    public virtual bool CanQaid() => false;

    public virtual bool CanSiwa() => false;

    /// <summary>The player has melds on the table.</summary>
    public virtual bool IWentDown() => false;

    /// <summary>What the first melds must add up to.</summary>
    public virtual int SumNeeded() => 51;

    public virtual float GetGroupsSum() => 0;

    public virtual float GetGroupsSum(List<List<JToken>> ar) => 0;

    public virtual List<List<JToken>> GetPossibleGroups() => [];

    /// <summary>The player has drawn a card in this turn.</summary>
    public virtual bool IStabbed() => false;

    public virtual bool ITookFromTable() => false;

    public virtual bool ITookFromFire() => false;

    public virtual void TakeFromFire() { }

    public virtual void TakeFromDeck()
    {
        if (!GameStore.IAmPlaying() || GameStore.IsFakeTurn())
            return;
        if (!GameStore.IsMyTurn())
            ShowError("not_your_turn");
        else if (IStabbed() || ITookFromTable())
            ShowError("already_took_card");
        else
            GameStore.UpdateGameState(
                new JObject
                {
                    ["action"] = "take_card",
                    ["stack"] = "stack_deck",
                    ["source"] = GameStore.Source,
                }
            );
    }

    /// <summary>The table stack to which a thrown card goes.</summary>
    public virtual string GetThrowDestination() => "";

    public virtual void SetProjects(JObject p) { }
}
