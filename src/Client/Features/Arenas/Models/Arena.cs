namespace Quorzel.Models;

/// <summary>A tournament of a game for one: everybody plays on their own, and after each round the weakest are out.</summary>
public class Arena
{
    public int id;
    public string? game_module;

    /// <summary>"new" until all seats are taken, then "running", in the end "finished".</summary>
    public string? state;

    /// <summary>A term.</summary>
    public string? name;

    /// <summary>Seconds left when the answer came; none when it has all the time.</summary>
    public float? fails_in_seconds;
    public int num_players;
    public int num_rounds;
    public int entry_fee;

    /// <summary>The best first.</summary>
    public List<WinnersCategory>? arena_reward_bundles_categories;
    public string? banner_image;
    public DisplayData? display_data;

    /// <summary>When it came, by the wall clock. Set by the client.</summary>
    [Newtonsoft.Json.JsonIgnore]
    public DateTime timeResponseReceived;

    /// <summary>The player is in it.</summary>
    public bool joined;

    /// <summary>The one that the player is in: it loads and is left by this id, but joined by <see cref="id"/>.</summary>
    public int active_arena_id;

    public class WinnersCategory
    {
        public List<RewardBundleRange>? reward_bundle_ranges;

        /// <summary>A term.</summary>
        public string? name;
        public bool show_badge;
    }

    /// <summary>The prize of a band of ranks, both ends included.</summary>
    public class RewardBundleRange
    {
        public RewardBundle? reward_bundle;
        public int min_rank;
        public int max_rank;
    }

    public class DisplayData
    {
        public string? title_outline_color;
        public LinearGradient? primary_background;
        public LinearGradient? secondary_background;
    }
}

/// <summary>Colours and opacities, each at its place from 0 to 1.</summary>
public class LinearGradient
{
    public List<string>? color_keys;
    public List<float>? color_timings;
    public List<float>? alpha_keys;
    public List<float>? alpha_timings;
    public float rotation;
}
