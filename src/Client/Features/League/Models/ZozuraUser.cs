namespace Quorzel.QuorzelLeague;

/// <summary>A player's season.</summary>
public class ZozuraUser
{
    public int id;
    public int zozura_user_id;
    public string? login;
    public string? avatar;
    public int points;
    public string? active_custom_items;
    public int? featurebits;
    public int games_played;
    public string? rank;
    public string? badge;
    public int? claimed_until;
    public int wins;
    public int? zorva_left;
    public List<GraphData>? graph_data;
    public UserStats? user_stats;
    public List<Tab>? tabs;

    public ZozuraUser Clone() => (ZozuraUser)MemberwiseClone();
}

public class GraphData
{
    public int x;
    public int y;
}

public class UserStats
{
    public int wins;
    public int losses;
    public int left;
}

public class Text
{
    public string? ar;
    public string? en;
}

public class Tab
{
    public Text? text;
    public string? subtitle;
    public int value;
}
