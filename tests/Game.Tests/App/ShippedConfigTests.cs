using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests.App;

public sealed class ShippedConfigTests
{
    [Fact]
    public void The_shipped_config_names_no_server_and_no_secret_and_has_no_unknown_setting()
    {
        var text = File.ReadAllText(AssetFolder.PathOf($"{BootstrapConfig.FILE_NAME}.json"));
        Assert.DoesNotContain(JObject.Parse(text).Descendants(), value => value.Type == JTokenType.String && (string?)value != "");

        var strict = new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error };
        Assert.False(JsonConvert.DeserializeObject<BootstrapConfig>(text, strict)!.DownloadBalance);
    }
}
