/*
 * Puts together the table of this game and the panel that shows its multiplier.
 * TarneebEgyptianTable.Build joins the cards, the awaited card and the corner panels, each panel
 * with its own width. TarneebEgyptianMultiplier builds one of these panels and keeps it up to
 * date: its Build hands the label and the background to the widget, and Change refills them on
 * each event.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.TarneebEgyptianTable>("Scenes/Games/TarneebEgyptian")]

namespace Quorzel;

/// <summary>Nothing at this table but the seat depends on whether one plays.</summary>
public sealed class TarneebEgyptianUIController : TableUIController;

abstract class TarneebEgyptianTable : ITemplate
{
    const float ScoresWidth = 470,
        BidWidth = 220,
        MultiplierWidth = 262;

    public static SceneObject Build()
    {
        var cards = CardTable.Build();
        return SeatedTable.Build(
            "TarneebEgyptian",
            cards,
            new TarneebEgyptianUIController(),
            TableCorners.Build(
                (GameRoundsScore.Build(withRounds: false), ScoresWidth),
                (BiddingInfo.Build(), BidWidth),
                (TarneebEgyptianMultiplier.Build(), MultiplierWidth)
            ),
            AwaitedCard.Build()
        );
    }
}

/// <summary>How often the hand counts, once somebody has doubled.</summary>
sealed class TarneebEgyptianMultiplier : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:hs:player_turn", "change:gs:multiplier"];

    public required Label text { get; init; }
    public required RoundedImage containerImage { get; init; }

    public static SceneObject Build()
    {
        // Both are placed in the tree and also given to the widget, which has to switch them on
        // and off together.
        var (text, ground) = (Theme.Title3.Label(Theme.BrassLight), Theme.Panel.Image(Theme.Radius.Panel));
        return new SceneObject("Multiplier")
        {
            Components =
            {
                ground,
                new HorizontalGroup { Alignment = Alignment.MiddleCenter },
                new TarneebEgyptianMultiplier { text = text, containerImage = ground },
            },
            Children = { new Words("Text", text) },
        };
    }

    public override void Change()
    {
        var multiplier = GameStore.Read("multiplier", 1);
        // At 1 there is nothing to tell, so the label and its background are turned off. The
        // object itself stays active, with the widget on it.
        text.Enabled = containerImage.Enabled = (int)multiplier > 1;
        text.Text = I18n.T("ingame.tarneeb_egyptian.multiplier", "NUM", multiplier.ToText());
    }
}
