namespace Game.Tests.Screens.PhotoFeed;

/// <summary>Starts games with the test's own stories, and opens them.</summary>
internal static class FeedDriving
{
    /// <summary>A row of the stories table that is available from the start. It uses the texts and pictures of an existing story.</summary>
    public static string Story(string id, params string[] options) => $$"""
        {"ID": "{{id}}", "Description": "story.it.growth.text", "Hashtag": "story.it.growth.hashtag", "Name": "person.{{id}}.name",
         "Surname": "person.{{id}}.surname", "Icon": "portraits/people/{{id}}", "Actions": [{{string.Join(',', options)}}]}
        """;

    /// <summary>An answer that gives seven knowledge.</summary>
    public static string Option(string price = "None", double amount = 0, string more = "") => $$"""
        {"ActionText": "story.it.growth.1", "ReactionText": "story.it.growth.1.answer", "PriceType": "{{price}}", "PriceValue": {{amount}},
         "Rewards": [{"Type": "KnowledgeReward", "Value": 7}], {{more}}}
        """;

    public static TestGame WithStories(params string[] stories) =>
        TestGame.Playing(TestSetup.WithRows("stories", string.Join(',', stories)));

    extension(TestGame game)
    {
        /// <summary>Opens a story and waits until its answers are visible.</summary>
        public TestGame OpenStory(string control = "Answer")
        {
            game.Choose(control).Run(0.6);
            return game;
        }

        /// <summary>Waits for the next banner and returns its texts.</summary>
        public List<string> AwaitBanner()
        {
            game.RunUntil(() => game.Shows("Banner"), maxSeconds: 20);
            game.Run(0.5);
            return [.. game.TextsIn("Banner").Select(text => text.Trim())];
        }

        /// <summary>Waits until no banner covers the level bar, and opens the feed with it.</summary>
        public TestGame OpenFeed()
        {
            game.Stories.DismissAllNotifications();
            game.Run(0.6);
            game.RunUntil(() => !game.Shows("Banner"));
            return game.Choose("LevelBar");
        }
    }
}
