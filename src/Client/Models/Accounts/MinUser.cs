/*
 * Carries a user's basic data as plain fields; zorva_left and featurebits are nullable, so a
 * missing value differs from 0.
 */
namespace Quorzel.Models;

/// <summary>The compact user that other records embed.</summary>
public class MinUser
{
    public long id;
    public string? login;
    public string? avatar;
    public string? high_quality_avatar;
    public string? active_custom_items;
    public int? zorva_left;
    public int? featurebits;
    public int level;
    public int total_exp_points;
    public string? subscription_tier;
}
