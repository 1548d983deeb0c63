using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>What another player does to this one: who, with which card, and what it takes.</summary>
sealed class DealAttack : KitObject
{
    const float Sentence = 500,
        CardHeight = 280,
        Taken = 112,
        ArrowSize = 48;

    readonly DealPlayerLine player = new();
    readonly Artwork card = new(null, CardHeight * CardDesign.Current.Size.X / CardDesign.Current.Size.Y, CardHeight);
    readonly LocalizedText wish = new();
    readonly SceneObject taken = new Row("Taken", 8, Alignment.MiddleCenter),
        given = new Row("Given", 8, Alignment.MiddleCenter);

    public DealAttack()
        : base("Attack")
    {
        Components.Add(new VerticalGroup { Alignment = Alignment.MiddleCenter, Spacing = Theme.Space.BetweenTargets });
        Children.Add(player);
        Children.Add(
            new Words("Wish", Theme.Body2, Theme.Ivory, wraps: true)
            {
                Components =
                {
                    wish,
                    new LayoutElement { PreferredWidth = Sentence },
                },
            }
        );
        Children.Add(
            new Row("Things", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
            {
                Children =
                {
                    card,
                    new Column("Goods", Theme.Space.BetweenTargets, Alignment.MiddleCenter) { Children = { taken, given } },
                },
            }
        );
    }

    public void Show(JObject action)
    {
        var stop = action["action"].ToText() == "stop_action" ? action["last_stop_card"] : null;
        player.Show((int)(stop is not null && action["last_turn"] is { } last ? last : action["original_turn"])!);
        wish.Term =
            "deal.asks."
            + (
                stop is not null ? "stop_action"
                : action["original_action"].ToText() is "sly_deal_plus" or "steal_joker" ? "sly_deal"
                : action["original_action"].ToText()
            );
        card.Image.Sprite = Resources.Load<Sprite>(CardDesign.Current.Face((int)(stop ?? action["original_card"])!, isClassic: false));
        var isMine = (int?)action["chosen_player"] == GameStore.GetMyIndex();
        var set =
            action["original_action"].ToText() == "deal_breaker"
                ? DealSet.Of((int)action["chosen_player"]!).Find(set => set.Color == action["color"].ToText())
                : null;
        Fill(taken, action["chosen_property"], isMine, set);
        Fill(given, action["my_property"], !isMine, null);
        Layouts.Mark(Transform);
    }

    /// <summary>A property or a set, with an arrow away from the player or to him.</summary>
    static void Fill(SceneObject row, JToken? property, bool isLost, DealSet? set)
    {
        DealGroups.Clear(row);
        row.SetActive(set is not null || property is JArray);
        var arrow = new Icon(isLost ? "minus" : "plus", isLost ? Theme.Coral : Theme.Mint, ArrowSize);
        row.Children.Add(arrow);
        if (set is not null)
        {
            var tile = DealSetTile.Create(row, static _ => { });
            tile.Object.Components.Add(new LayoutElement { MinWidth = Taken, MinHeight = Taken });
            tile.Show(set, isNew: true);
        }
        else if (property is JArray { Count: >= 2 } triple)
        {
            var cell = new DealCell((int)triple[1], isSmall: true, isOffered: false);
            cell.Components.Add(new LayoutElement { MinWidth = Taken, MinHeight = Taken });
            row.Children.Add(cell);
        }
    }
}
