/*
 * Reads a page of notifications from JSON and checks the icon name that comes out for different
 * categories, subcategories and avatars.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class NotificationTests
{
    /// <summary>
    /// A started competition gets the cup even when there is an avatar. Otherwise an avatar wins,
    /// and an empty or missing one gives the bell. Case matters: "Competitions" does not count as
    /// "competitions", so the fourth row gets the avatar.
    /// </summary>
    [Theory]
    [InlineData("competitions", "competition_started", "face.png", "cup")]
    [InlineData("competitions", "competition_invitation", "face.png", "avatar")]
    [InlineData("competitions", "received_tokens", "", "bell")]
    [InlineData("Competitions", "competition_started", "face.png", "avatar")]
    [InlineData("friends", null, null, "bell")]
    public void The_category_decides_which_icon_a_notification_gets(string category, string? subCategory, string? avatar, string icon)
    {
        var page = Json.Read<NotificationObject>(
            Json.ToTree(
                new
                {
                    notifications = new[]
                    {
                        new
                        {
                            id = 3,
                            category,
                            sub_category = subCategory,
                            data = new { avatar },
                        },
                    },
                }
            )
        )!;

        var notification = Assert.Single(page.notifications!);
        Assert.Equal((3, icon), (notification.id, notification.IconName()));
    }
}
