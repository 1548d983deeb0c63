namespace Quorzel.Models;

/// <summary>A person shown in lists and avatars.</summary>
public interface IPlayer
{
    long Id { get; set; }
    string? Login { get; set; }
    string? Avatar { get; set; }
    string? ActiveCustomItems { get; set; }
    string? SubscriptionTier { get; set; }
}
