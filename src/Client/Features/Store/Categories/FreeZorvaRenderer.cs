/*
 * Builds and fills the panel that gives away one day of membership. Build makes a button that
 * claims the day and a dead one that only tells how many days are left. The component follows no
 * state itself: ZorvaItemsRenderer hands it each catalogue through Render, which shows exactly one
 * of the two buttons and writes the texts again.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>A day of premium membership for everybody who has played on enough days.</summary>
sealed class FreeZorvaRenderer : Component, ITemplate
{
    const float PictureSize = 150,
        TextWidth = 700;

    public required GenericButton getZorvaButton { get; init; }
    public required GenericButton remainingButton { get; init; }
    public required Label messageText { get; init; }

    /// <summary>
    /// Read afresh on each use, and 0 while the settings or their constants are missing, so the
    /// callers need no null check.
    /// </summary>
    static int DaysNeeded => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.days_for_zorva ?? 0;

    public static SceneObject Build()
    {
        var get = new GenericButton("GetZorva")
        {
            Surface = Theme.Buttons.Play,
            Term = "store.zorva_get",
            Height = Theme.ButtonHeight.Small,
            Clicked = { static () => StoreActions.BecomeZorva(1) },
        };
        var remaining = new GenericButton("Remaining")
        {
            Height = Theme.ButtonHeight.Small,
            Type = Theme.ButtonM,
            Interactable = false,
        };
        var message = Theme.Body2.Label(Theme.Ivory);
        return new Row("FreeZorva", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.Inside),
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new FreeZorvaRenderer
                {
                    getZorvaButton = get,
                    remainingButton = remaining,
                    messageText = message,
                },
            },
            Children =
            {
                new Artwork("Store/premium", PictureSize, name: "Crown"),
                new Column("Texts", Theme.Space.BetweenTargets)
                {
                    ExpandsWidth = true,
                    Components = { new LayoutElement { PreferredWidth = TextWidth } },
                    Children = { new Words("Message", message), get, remaining },
                },
            },
        };
    }

    public void Render(StoreItems catalogue)
    {
        getZorvaButton.Object.SetActive(catalogue.should_rewarded);
        remainingButton.Object.SetActive(!catalogue.should_rewarded);
        // With 5 days needed and 3 played, 2 are left; with 7 played the clamp gives 0 instead of
        // -2.
        var left = Math.Max(0, DaysNeeded - catalogue.days_played_for_zorva);
        remainingButton.Component.SetText(
            I18n.T("store.zorva_days_remaining", "DAYS", left.ToString(CultureInfo.InvariantCulture), count: left)
        );
        UpdateMessageText();
    }

    void UpdateMessageText()
    {
        var playing = I18n.T(
            "store.store_items.zorva_play_game.playdays_count",
            "PLAYDAYS",
            DaysNeeded.ToString(CultureInfo.InvariantCulture),
            applyRTL: false,
            count: DaysNeeded
        );
        // Both halves are fetched with applyRTL: false and joined first, so that I18n.Ours gets
        // the sentence as a whole and not in two pieces.
        messageText.Text = I18n.Ours(
            $"{playing} {I18n.T("store.store_items.zorva_play_game.days_count", "DAYS", "1", applyRTL: false, count: 1)}"
        );
    }
}
