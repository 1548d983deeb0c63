/*
 * Builds a ticket card and fills it from an item. The assembly attribute ties the type to the
 * "Items/CompetitionTicket" template. Build lays out the tree and hands the new component its face
 * and two labels; Render then writes one item's value, game and gradient into those same parts.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Utilities;

[assembly: Template<Quorzel.CompTicketRenderer>("Items/CompetitionTicket")]

namespace Quorzel;

/// <summary>A ticket with its value, its game and its colours, as large as whatever it lies in.</summary>
sealed class CompTicketRenderer : Component, ITemplate, IShowsItem
{
    public required TicketFace face { get; init; }
    public required Label price { get; init; }
    public required Label gameModule { get; init; }

    public static SceneObject Build()
    {
        var ticket = new CompTicketRenderer
        {
            face = new(),
            price = Line(Theme.Display2),
            gameModule = Line(Theme.Caption1),
        };
        // In shares of the card, so that they keep their place at any size.
        return new("CompetitionTicket")
        {
            Components = { ticket.face, ticket },
            Children =
            {
                new Words("Price", ticket.price) { Transform = { AnchorMin = new(.14f, .46f), AnchorMax = new(.7f, .74f) } },
                new Words("GameName", ticket.gameModule) { Transform = { AnchorMin = new(.1f, .2f), AnchorMax = new(.74f, .46f) } },
            },
        };
    }

    public void Render(Item ticket)
    {
        // A value that is missing or is no whole number is shown as 0. Parsing ignores the
        // device's culture, and grouping comes only after it.
        price.Text = (int.TryParse(ticket.custom_value, CultureInfo.InvariantCulture, out var value) ? value : 0).Grouped();
        if (!string.IsNullOrEmpty(ticket.game_module))
            gameModule.Text = I18n.T("games." + ticket.game_module);
        // With no colours given, the face keeps the gradient it has.
        if (ticket.data?.gradient is { Length: > 0 } colours)
            face.Gradient = GradientUtils.SetGradientColors(colours);
        Transform.Fill();
    }

    /// <summary>
    /// Keeps the text on one line, sized between the style's own size and 8, as its area is only a
    /// share of the card.
    /// </summary>
    static Label Line(TypeStyle type)
    {
        var label = type.Label(Theme.Ivory);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, type.Size, 8);
        return label;
    }
}
