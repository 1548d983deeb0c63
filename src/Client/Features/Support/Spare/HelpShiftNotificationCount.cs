/*
 * Keeps a bubble with the number of unread support messages in step with the settings state,
 * checked on enabling and on each settings change.
 */
using System.Globalization;

namespace Quorzel;

/// <summary>The number of answers from the support desk that wait to be read.</summary>
public sealed class HelpShiftNotificationCount : Component
{
    const int MostShown = 99;

    int previousCount;

    public required Label countNumber { get; init; }
    public required SceneObject countBubble { get; init; }

    protected override void WhenStarted() => SettingsReducer.On(this, _ => Render());

    protected override void WhenEnabled() => Render();

    void Render()
    {
        var count = UniduxWrapper.State.GetState<SettingsState>().helpShiftMessagesCount;
        if (count == previousCount)
            return;
        previousCount = count;
        // With 99 as the cap, 99 is shown as it is and 100 becomes "99+".
        countNumber.Text = count > MostShown ? $"{MostShown}+" : count.ToString(CultureInfo.InvariantCulture);
        countBubble.SetActive(count > 0);
    }
}
