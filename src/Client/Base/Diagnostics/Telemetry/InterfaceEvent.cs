/*
 * Reports that a part of the interface was used. The caller builds InterfaceLogs first, so the
 * trigger is already in snake case when the event hands it to the base constructor as its name.
 */
namespace Quorzel;

/// <summary>The player has used a part of the interface. The event is named after it.</summary>
public sealed class InterfaceEvent(InterfaceEvent.InterfaceLogs logs) : AbstractEvent(logs.trigger)
{
    public enum ComponentType
    {
        home,
        in_club,
        navigation_bar,
        competitions_list,
        game_summary,
        experience_points_popup,
        info_bar,
        my_items,
        simple_image_announcement,
        divisions,
        popup,
        help_center,
        Chat,
        GameEventBox,
    }

    public InterfaceLogs Interface = logs;

    public sealed class InterfaceLogs
    {
        public string trigger;
        public string component;
        public Dictionary<string, string?>? extra_data;

        public InterfaceLogs(string trigger, ComponentType component, Dictionary<string, string?>? extraData = null)
        {
            this.trigger = StringHelpers.ToSnakeCase(trigger) ?? "";
            // The member's name itself is sent, so renaming a ComponentType changes the data.
            this.component = component.ToString();
            extra_data = extraData;
            // For these components the game is added to the caller's own dictionary, replacing any
            // "current_game" there; a new one is made only if none was given.
            if (component is ComponentType.home or ComponentType.competitions_list or ComponentType.game_summary)
                (extra_data ??= [])["current_game"] = Whereabouts.Now.ChosenGame;
        }
    }
}
