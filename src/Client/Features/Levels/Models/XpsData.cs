using Quorzel.Models;
using Quorzel.MyItems;

namespace Quorzel.Shared.UI.Popups;

/// <summary>Experience points against their limit, and the boosters that raise it.</summary>
public class XpsData
{
    public int user_last_week_xps_limit;
    public int user_xps;
    public List<MyItemsModels.CategoryItem>? user_boosters;
    public float time_left;
}

public class XpsLogResponse
{
    public List<XpsLogListItem>? user_xps_limit_logs;
    public Pagination? pagination;
}

public class XpsLogListItem
{
    public int amount;
    public string? name_term;
    public long created_at;
}
