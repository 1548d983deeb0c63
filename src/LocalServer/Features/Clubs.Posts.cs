using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;

namespace Quorzel.LocalServer.Features;

// Posts, and what members say to them.
sealed partial class Clubs
{
    const int WritePosts = 4,
        DeleteComments = 8,
        DeletePosts = 64,
        SendNotifications = 256;

    /// <summary>Of a post or a comment.</summary>
    const int LongestText = 500;

    void AddPosts(RouteTable requests)
    {
        const string posts = "/group_announcements",
            post = posts + "/{}";
        Add(
            requests,
            "GET",
            posts,
            (request, club) => ApiAnswer.Ok(new JArray(InOrder(club.Posts).Select(entry => Describe(entry, request.Server)))),
            right: 0
        );
        Add(
            requests,
            "POST",
            posts,
            (request, club) =>
            {
                if ((string?)request.Body["group_announcement"]?["content"] is not { Length: > 0 and <= LongestText } text)
                    return NoText(request);
                var written = new ClubPost
                {
                    Id = club.Next(),
                    Author = request.Player!.Id,
                    Text = text,
                    At = State.Time.GetUtcNow(),
                };
                club.Posts.Add(written);
                Answer(club, written);
                return ApiAnswer.Ok(Describe(written, request.Server));
            },
            right: WritePosts
        );
        AddToPost(
            requests,
            "PUT",
            post,
            (request, club, written) =>
            {
                if (request.Body["group_announcement"]?["pinned"] is not null && !IsMine(club, request))
                    return NotAllowed(request);
                if ((string?)request.Body["group_announcement"]?["content"] is { Length: 0 or > LongestText })
                    return NoText(request);
                written.IsPinned = (bool?)request.Body["group_announcement"]?["pinned"] ?? written.IsPinned;
                written.Text = (string?)request.Body["group_announcement"]?["content"] ?? written.Text;
                return ApiAnswer.Ok(Describe(written, request.Server));
            },
            WritePosts
        );
        AddToPost(
            requests,
            "DELETE",
            post,
            (_, club, written) =>
            {
                club.Posts.Remove(written);
                return Done;
            },
            DeletePosts
        );
        AddLikes(requests, post + "/group_likes");
        AddComments(requests, post + "/group_comments");
        Add(requests, "GET", "/can_send_notification", (_, _) => Done, right: SendNotifications);
        Add(
            requests,
            "POST",
            "/send_notification",
            (request, club) =>
            {
                var text = $"{club.Name}: {request.Body["content"]}";
                Notify(
                    request.Player!,
                    club,
                    club.Members.Select(member => member.Player).Where(player => player != request.Player!.Id),
                    text,
                    text
                );
                return Done;
            },
            right: SendNotifications
        );
    }

    static ApiAnswer NoText(ApiRequest request) =>
        ApiAnswer.Refused(422, request.Say($"اكتب من حرف إلى {LongestText} حرف.", $"Write 1 to {LongestText} letters."));

    /// <summary>Somebody who lives here likes a new post, and says so.</summary>
    void Answer(Club club, ClubPost post)
    {
        if (club.Members.Find(member => member.Player < Account.FirstPlayer) is not { Player: var resident })
            return;
        State.After(State.Hurried(untilResidentAnswers), () =>
        {
            if (!club.Posts.Contains(post))
                return;
            var (like, comment) = (
                new ClubGuest(club.Next(), resident),
                new ClubComment(club.Next(), resident, club.IsArabic ? "فكرة جميلة!" : "I like that!", State.Time.GetUtcNow())
            );
            post.Likes.Add(like);
            post.Comments.Add(comment);
            Save(Register);
            Tell(club, "update_group_likes", _ => Describe(post, like));
            Tell(club, "update_group_comments", server => Describe(post, comment, server));
        });
    }

    void AddLikes(RouteTable requests, string path)
    {
        AddToPost(requests, "POST", path, (request, club, post) =>
        {
            var player = request.Player!.Id;
            if (post.Likes.Find(known => known.Player == player) is { } old)
                return ApiAnswer.Ok(Describe(post, old));
            var like = new ClubGuest(club.Next(), player);
            post.Likes.Add(like);
            Tell(club, "update_group_likes", _ => Describe(post, like), but: player);
            return ApiAnswer.Ok(Describe(post, like));
        });
        AddToPost(requests, "DELETE", path + "/{}", (request, _, post) =>
        {
            post.Likes.RemoveAll(like => like.Player == request.Player!.Id);
            return Done;
        });
    }

    void AddComments(RouteTable requests, string path)
    {
        AddToPost(requests, "GET", path, (request, _, post) =>
            ApiAnswer.Ok(new JArray(post.Comments.AsEnumerable().Reverse().Select(comment => Describe(post, comment, request.Server))))
        );
        AddToPost(requests, "POST", path, (request, club, post) =>
        {
            if ((string?)request.Body["content"] is not { Length: > 0 and <= LongestText } text)
                return NoText(request);
            var comment = new ClubComment(club.Next(), request.Player!.Id, text, State.Time.GetUtcNow());
            post.Comments.Add(comment);
            Tell(club, "update_group_comments", server => Describe(post, comment, server), but: comment.Author);
            return ApiAnswer.Ok(Describe(post, comment, request.Server));
        });
        AddToPost(requests, "DELETE", path + "/{}", (request, club, post) =>
        {
            var player = request.Player!.Id;
            if (post.Comments.Find(comment => $"{comment.Id}" == request.PathValues[2]) is not { } deleted)
                return Done;
            if (deleted.Author != player && club.MemberOf(player)?.May(DeleteComments) != true)
                return NotAllowed(request);
            post.Comments.Remove(deleted);
            return Done;
        });
    }

    void AddToPost(RouteTable requests, string method, string path, Func<ApiRequest, Club, ClubPost, ApiAnswer> answer, int right = 0) =>
        Add(
            requests,
            method,
            path,
            (request, club) =>
                club.Posts.Find(post => $"{post.Id}" == request.PathValues[1]) is { } post
                    ? answer(request, club, post)
                    : ApiAnswer.NotFound,
            right
        );
}
