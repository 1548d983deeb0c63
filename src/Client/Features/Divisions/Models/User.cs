namespace Quorzel.Divisions;

/// <summary>A player's standing in a division.</summary>
public class User
{
    public long id;
    public int points;
    public int? rank;
    public MultiplierData? multiplier;
    public string? country;
}

public class MultiplierData
{
    public int remaining_games_with_bonus;
    public int multiplier_value;
    public int multiplier_games_count;
    public string? multiplier_image;

    /// <summary>Such a one is not shown.</summary>
    public bool IsNullOrZero =>
        remaining_games_with_bonus < 1 || multiplier_value < 1 || multiplier_games_count < 1 || string.IsNullOrEmpty(multiplier_image);
}
