using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>A themed way into a game, with a fee and a reward.</summary>
public class Room
{
    public int id;
    public string? name;
    public string? game_module;
    public int entry_fee;
    public JObject? room_game_options;
    public RewardBundle? reward_bundle;
    public string? color_1;
    public string? color_2;

    public bool IsTwoSeats() => (int?)room_game_options?["num_seats"] == 2;

    public bool ContainColor() => color_1 != null && color_2 != null;

    public Room Clone() => (Room)MemberwiseClone();
}
