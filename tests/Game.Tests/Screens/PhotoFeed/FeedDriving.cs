namespace Game.Tests.Screens.PhotoFeed;

/// <summary>Games with stories of the test's own, and the ways to them.</summary>
internal static class FeedDriving
{
    /// <summary>A story that waits from the start, told with the texts and pictures of a real one.</summary>
    public static string Story(string id, params string[] options) => $$"""
        {"ID": "{{id}}", "Description": "story.it.growth.text", "Hashtag": "story.it.growth.hashtag", "Name": "person.{{id}}.name",
         "Surname": "person.{{id}}.surname", "Icon": "portraits/people/{{id}}", "Actions": [{{string.Join(',', options)}}]}
        """;

    /// <summary>An answer that brings seven knowledge.</summary>
    public static string Option(string price = "None", double amount = 0, string more = "") => $$"""
        {"ActionText": "story.it.growth.1", "ReactionText": "story.it.growth.1.answer", "PriceType": "{{price}}", "PriceValue": {{amount}},
         "Rewards": [{"Type": "KnowledgeReward", "Value": 7}], {{more}}}
        """;

    public static TestGame WithStories(params string[] stories) =>
        TestGame.Playing(TestSetup.WithRows("stories", string.Join(',', stories)));

    extension(TestGame game)
    {
        /// <summary>Waits until the answers have slid in.</summary>
        public TestGame OpenStory(string control = "Answer")
        {
            game.Choose(control).Run(0.6);
            return game;
        }

        /// <summary>The words of the next banner, once it has come in.</summary>
        public List<string> AwaitBanner()
        {
            game.RunUntil(() => game.Shows("Banner"), mostSeconds: 20);
            game.Run(0.5);
            return [.. game.TextsIn("Banner").Select(text => text.Trim())];
        }

        /// <summary>By the level bar, when no banner covers it.</summary>
        public TestGame OpenFeed()
        {
            game.Stories.DismissAllNotifications();
            game.Run(0.6);
            game.RunUntil(() => !game.Shows("Banner"));
            return game.Choose("LevelBar");
        }
    }
}
