/*
 * Lists the games that the app constants allow for parties and applies the one pressed.
 * OnPopupLoaded keeps the caller's callback, WhenStarted builds a row for each module, and a press
 * ends in SetSelectedGame, which updates the state, passes the choice on, closes the popup and
 * then tells the caller.
 */
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.State;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Parties.Scripts.Views.PartyGamePicker>("PartyGamePicker")]

namespace Quorzel.Parties.Scripts.Views;

/// <summary>Has the player choose what the party plays.</summary>
sealed class PartyGamePicker : PopupRenderer<PartyGamePickerParameters>, ITemplate
{
    const float IconSize = 96;

    public required SceneObject content { get; init; }

    /// <summary>
    /// May be null; the choice then takes effect without anyone being told.
    /// </summary>
    Action? onGameSelected;

    public static SceneObject Build()
    {
        var rows = new Column("Games", Theme.Space.BetweenTargets) { ExpandsWidth = true };
        return new PopupPanel("PartyGamePicker", "games")
        {
            Components = { new PartyGamePicker { content = rows } },
            Children = { PopupPanel.Header("parties.choose_game"), rows },
        };
    }

    public override void OnPopupLoaded(PartyGamePickerParameters parameters) => onGameSelected = parameters.GameSelected;

    protected override void WhenStarted()
    {
        // Without constants there are no rows.
        foreach (var module in UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.parties_games_modules ?? [])
        {
            var icon = new Icon(null, SkiaSharp.SKColors.White, IconSize);
            // The module name is the key to both picture and title: chess would need
            // SquareGameIcons/chess and the term games.chess.
            icon.Image.Sprite = Resources.Load<Sprite>("SquareGameIcons/" + module);
            content.Children.Add(
                new ListRow(module)
                {
                    Start = icon,
                    Term = "games." + module,
                    Clicked = { () => SetSelectedGame(module) },
                }
            );
        }
    }

    void SetSelectedGame(string game)
    {
        // The state changes first, without waiting for the helper's call below, which is skipped
        // if no party is open.
        UniduxWrapper.Dispatch(PartyReducer.ActionType.UpdateCurrentPartyGame, game);
        if (UniduxWrapper.State.GetState<PartyState>().currentParty is { } party)
            PartyHelper.UpdatePartySelectedGame(party.id, game);
        PopupsScheduler.Dismiss(PartyHelper.GamePicker);
        onGameSelected?.Invoke();
    }
}
