using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>Reads each notification into the class of its category. Notifications are never sent, so none is written.</summary>
public class NotificationConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => typeof(Notification).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        reader.TokenType == JsonToken.Null ? null : NotificationFactory.CreateNotification(JObject.Load(reader), serializer);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) { }
}

public static class NotificationFactory
{
    public static Notification CreateNotification(JObject json, JsonSerializer serializer)
    {
        var notification = json["category"] is JValue { Value: "competitions" } ? new CompetitionNotification() : new Notification();
        using var members = json.CreateReader();
        serializer.Populate(members, notification);
        return notification;
    }
}
