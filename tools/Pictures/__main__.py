"""Draws every generated picture into assets/: python3 tools/Pictures"""
import avatars
import cards
import chess
import colours
import dama
import deal
import festive
import guides
import marks
import ronda
import tables

for part in (cards, chess, dama, ronda, colours, deal, avatars, guides, tables, festive, marks):
    part.draw()
