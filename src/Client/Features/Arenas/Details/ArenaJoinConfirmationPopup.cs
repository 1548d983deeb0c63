/*
 * Asks the player to confirm joining an arena by showing its entry fee, seats and rounds. Build
 * creates the labels and the button once and uses them both in the panel's layout and as the
 * renderer's properties, so OnPopupLoaded writes straight into what is displayed. Confirming
 * closes the popup and then runs the caller's action; the popup itself does not contact the
 * server.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ArenaJoinConfirmationPopup>("Zirovav/Prefabs/ArenaJoinConfirmationPopup")]

namespace Quorzel;

sealed class ArenaJoinConfirmationPopupParameters
{
    /// <summary>In tokens.</summary>
    public int EntryFeeAmount { get; set; }
    public int SeatCount { get; set; }
    public int Rounds { get; set; }
    /// <summary>
    /// Runs only on confirmation. If it is null, the button just closes the popup.
    /// </summary>
    public Action? Action { get; set; }
}

/// <summary>Says what an arena costs, and how large it is, before the player joins it.</summary>
sealed class ArenaJoinConfirmationPopup : PopupRenderer<ArenaJoinConfirmationPopupParameters>, ITemplate
{
    /// <summary>
    /// The button dismisses by this name, so the popup has to be enqueued under it as well.
    /// </summary>
    public const string PopupName = "join_arena_confirmation";

    public required Label entryFeeAmountText { get; init; }
    public required Label seatCountText { get; init; }
    public required Label roundCountText { get; init; }
    public required GenericButton redirectButton { get; init; }

    public static SceneObject Build()
    {
        // Built ahead of the panel because the rows below place its labels and button by
        // reference; new ones created there would never be filled in.
        var popup = new ArenaJoinConfirmationPopup
        {
            entryFeeAmountText = Theme.Headline1.Label(Theme.BrassLight),
            seatCountText = Theme.Title1.Label(Theme.Ivory),
            roundCountText = Theme.Title1.Label(Theme.Ivory),
            redirectButton = new("Confirm") { Surface = Theme.Buttons.Play, Term = "zirovav.join" },
        };
        return new PopupPanel("JoinArena", "trophy")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("zirovav.join_confirmation.title"),
                PopupPanel.Field(
                    "Facts",
                    new Row("Row", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
                    {
                        Children =
                        {
                            PopupPanel.Line("Caption", "zirovav.entry_fee", Theme.Title2, Theme.Ivory),
                            Text(popup.entryFeeAmountText),
                            new Icon("coin", Theme.Brass, Theme.IconSize.Large),
                        },
                    },
                    new Row("Row", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
                    {
                        Children =
                        {
                            new Icon("seat", Theme.Brass),
                            Text(popup.seatCountText),
                            new SceneObject("Gap") { Components = { new LayoutElement { PreferredWidth = Theme.Space.Inside } } },
                            new Icon("deck", Theme.Brass),
                            Text(popup.roundCountText),
                        },
                    }
                ),
                popup.redirectButton,
            },
        };
    }

    public override void OnPopupLoaded(ArenaJoinConfirmationPopupParameters parameters)
    {
        entryFeeAmountText.Text = parameters.EntryFeeAmount.Grouped();
        seatCountText.Text = Count("zirovav.seats", parameters.SeatCount);
        roundCountText.Text = Count("zirovav.round_count", parameters.Rounds);
        redirectButton.Component.OnClick(() =>
        {
            // The popup is dismissed before the action runs, so whatever the action opens does not
            // meet this one still waiting for an answer.
            PopupsScheduler.Dismiss(PopupName);
            parameters.Action?.Invoke();
        });
    }

    /// <summary>
    /// The number goes in twice: as text for the COUNT placeholder and as a number for the term's
    /// count. With 8 seats, "8" is written into the sentence while 8 is passed as count. The
    /// invariant culture keeps the digits the same whatever the device's language.
    /// </summary>
    internal static string Count(string term, int count) =>
        I18n.T(term, "COUNT", count.ToString(CultureInfo.InvariantCulture), count: count);

    /// <summary>
    /// Wraps a label in an object of its own, so that it can stand in a row between icons. Wrapping
    /// is turned off on the label passed in, which keeps the number and its word on one line.
    /// </summary>
    static SceneObject Text(Label label)
    {
        label.Wraps = false;
        return new("Text") { Components = { label } };
    }
}
