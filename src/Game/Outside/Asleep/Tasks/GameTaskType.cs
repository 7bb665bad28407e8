/*
 * Tells the two task lists apart; GameTaskData.GetTasks takes every value but eDailyTask for
 * achievements.
 */
namespace Brimwold;

public enum GameTaskType { eDailyTask = 1, eAchievement = 2 }
