using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<MeldTables>]

namespace Quorzel.LocalServer.Features;

/// <summary>What players see of their melds before and after they lay them down.</summary>
sealed class MeldTables : Feature
{
    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["hand_divide_melds_over_five"] = true,
            ["hand_changes_full_hand_drop"] = NewerScreens,
            ["hand_changes_meld_popup_use_mini"] = NewerScreens,
            ["hand_changes_forming_melds"] = NewerScreens,
            ["hand_last_move_indicators"] = NewerScreens,
            ["banakil_last_move_indicators"] = NewerScreens,
            ["nzool_indecator_tooltip_hand"] = NewerScreens,
            ["nzool_indicator_tooltip_banakil"] = NewerScreens,
            ["nzool_indicator_move_bankal"] = NewerScreens,
            ["russian_go_down_popup"] = NewerScreens,
            ["use_deprecated_hand_scene"] = !NewerScreens,
            ["use_deprecated_banakil_scene"] = !NewerScreens,
            ["custom_color_animation_cards"] = true,
        };
}
